#include "platform/Network.h"

#include <atomic>
#include <map>
#include <mutex>
#include <thread>

#include <curl/curl.h>

#include "base/Clock.h"
#include "platform/StandIn.h"

namespace Network {
namespace {

constexpr long connectSeconds = 30, mostRedirects = 10;

// Of all answers that are here but not yet used. A server that never ends would else fill the memory, one
// answer beside the other.
constexpr size_t mostTogether = 4 * largestBody;
std::atomic<size_t> together = 0;

// One connection. The network's thread works on it; `ended` hands it back.
class Transfer {
 public:
  explicit Transfer(const WebCall& call) : easy_(curl_easy_init()) {
    Set(CURLOPT_URL, call.address.c_str());
    Set(CURLOPT_PROTOCOLS_STR, "http,https");
    Set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    Set(CURLOPT_FOLLOWLOCATION, 1L);
    Set(CURLOPT_MAXREDIRS, mostRedirects);
    Set(CURLOPT_CONNECTTIMEOUT, call.longestSilence > 0 ? long{call.longestSilence} : connectSeconds);
    Set(CURLOPT_LOW_SPEED_LIMIT, 1L);
    Set(CURLOPT_LOW_SPEED_TIME, static_cast<long>(call.longestSilence));
    Set(CURLOPT_ACCEPT_ENCODING, "");
    Set(CURLOPT_NOSIGNAL, 1L);
    Set(CURLOPT_ERRORBUFFER, error_);
    Set(CURLOPT_PRIVATE, this);
    Set(CURLOPT_WRITEDATA, this);
    Set(
        CURLOPT_WRITEFUNCTION, +[](char* bytes, size_t size, size_t count, Transfer* transfer) {
          return transfer->Take({bytes, size * count});
        });
    if (call.form) Set(CURLOPT_COPYPOSTFIELDS, Http::EncodeFields(*call.form).c_str());
    for (const WebField& header : call.headers)
      headers_ = curl_slist_append(headers_, (header.name + ": " + header.value).c_str());
    Set(CURLOPT_HTTPHEADER, headers_);
  }
  ~Transfer() {
    together -= received_;
    curl_easy_cleanup(easy_);
    curl_slist_free_all(headers_);
  }
  Transfer(const Transfer&) = delete;
  Transfer& operator=(const Transfer&) = delete;

  CURL* easy() const { return easy_; }
  float progress() const { return progress_; }
  void Cancel() { cancelled_ = true; }
  bool cancelled() const { return cancelled_; }

  void End(CURLcode code) {
    long status = 0;
    curl_easy_getinfo(easy_, CURLINFO_RESPONSE_CODE, &status);
    reply_.status = static_cast<int>(status);
    reply_.fellSilent = code == CURLE_OPERATION_TIMEDOUT;
    if (code != CURLE_OK) why_ = error_[0] ? error_ : curl_easy_strerror(code);
    ended_ = true;
    ended_.notify_all();
  }
  bool ended() const { return ended_; }
  void WaitForEnd() const { ended_.wait(false); }

  // On the main thread, after the end.
  void HandOver(const Request<WebReply>& request) {
    if (why_.empty())
      Http::Conclude(request, std::move(reply_));
    else
      request.Fail(why_, std::move(reply_));
  }

 private:
  template <class Value>
  void Set(CURLoption option, Value value) {
    curl_easy_setopt(easy_, option, value);
  }

  size_t Take(std::string_view bytes) {
    if (cancelled_ || received_ + bytes.size() > largestBody || together + bytes.size() > mostTogether)
      return 0;
    received_ += bytes.size();
    together += bytes.size();
    reply_.body += bytes;
    curl_off_t expected = 0;
    curl_easy_getinfo(easy_, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &expected);
    if (expected > 0) progress_ = static_cast<float>(reply_.body.size()) / static_cast<float>(expected);
    return bytes.size();
  }

  CURL* easy_;
  curl_slist* headers_ = nullptr;
  char error_[CURL_ERROR_SIZE] = "";
  WebReply reply_;
  size_t received_ = 0;
  std::string why_;
  std::atomic<float> progress_ = 0;
  std::atomic<bool> cancelled_ = false, ended_ = false;
};
using TransferPointer = std::shared_ptr<Transfer>;

class NetworkThread {
 public:
  NetworkThread() : multi_(Prepared()), thread_([this](std::stop_token stop) { Work(stop); }) {}
  ~NetworkThread() {
    thread_.request_stop();
    curl_multi_wakeup(multi_);
    thread_.join();
    curl_multi_cleanup(multi_);
  }

  void Begin(TransferPointer transfer) {
    {
      std::lock_guard lock(mutex_);
      beginning_.push_back(std::move(transfer));
    }
    curl_multi_wakeup(multi_);
  }
  void Wake() { curl_multi_wakeup(multi_); }

 private:
  static CURLM* Prepared() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    return curl_multi_init();
  }

  void Work(const std::stop_token& stop) {
    while (!stop.stop_requested()) {
      TakeNew();
      int running = 0;
      curl_multi_perform(multi_, &running);
      EndFinished();
      curl_multi_poll(multi_, nullptr, 0, 1000, nullptr);
    }
    while (!current_.empty()) End(current_.begin()->first, CURLE_ABORTED_BY_CALLBACK);
  }

  void TakeNew() {
    std::lock_guard lock(mutex_);
    for (TransferPointer& transfer : beginning_) {
      curl_multi_add_handle(multi_, transfer->easy());
      current_.emplace(transfer->easy(), std::move(transfer));
    }
    beginning_.clear();
  }

  void EndFinished() {
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(multi_, &left)) {
      if (message->msg == CURLMSG_DONE) End(message->easy_handle, message->data.result);
    }
    std::vector<CURL*> cancelled;
    for (const auto& [easy, transfer] : current_) {
      if (transfer->cancelled()) cancelled.push_back(easy);
    }
    for (CURL* easy : cancelled) End(easy, CURLE_ABORTED_BY_CALLBACK);
  }

  void End(CURL* easy, CURLcode code) {
    const auto found = current_.find(easy);
    const TransferPointer transfer = std::move(found->second);
    current_.erase(found);
    curl_multi_remove_handle(multi_, easy);
    transfer->End(code);
  }

  CURLM* multi_;
  std::mutex mutex_;
  std::vector<TransferPointer> beginning_;
  std::map<CURL*, TransferPointer> current_;
  std::jthread thread_;
};

NetworkThread& Thread() {
  static NetworkThread thread;
  return thread;
}

// Looks once a frame how far it has come, and whether anybody still waits. On the stepped clock a frame does
// not begin before it is through.
void Watch(const TransferPointer& transfer, const Request<WebReply>& request) {
  if (request.ended()) return transfer->Cancel();
  if (Clock::Stepped()) transfer->WaitForEnd();
  if (transfer->ended()) return transfer->HandOver(request);
  request.SetProgress(transfer->progress());
  StandIn::After(0, [transfer, request] { Watch(transfer, request); });
}

}  // namespace

void Carry(const WebCall& call, const Request<WebReply>& request) {
  NetworkThread& thread = Thread();
  const auto transfer = std::make_shared<Transfer>(call);
  request.OnAbandon([transfer, &thread] {
    transfer->Cancel();
    thread.Wake();
  });
  thread.Begin(transfer);
  StandIn::After(0, [transfer, request] { Watch(transfer, request); });
}

}  // namespace Network
