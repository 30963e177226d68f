#include <cstdio>
#include <string>
#include "sound/Studio.h"
#include "sound/OggFile.h"
#include "sound/Scores.h"
#include "sound/Loudness.h"
int main(int, char** a){
  try{
  sound::Orchestra o;
  for(auto t:sound::AllScores())for(auto& s: sound::ReadScores(t)){
    auto x=sound::Record(s,o);
    sound::WriteOgg(std::string(a[1])+"/"+s.name+".ogg",x,0.2);
    printf("%s %.1fs %.1f LUFS %.1f dB\n",s.name.c_str(),s.Seconds(),sound::Loudness(x),sound::TruePeak(x));
  }}catch(std::exception&e){puts(e.what());return 1;}
}
