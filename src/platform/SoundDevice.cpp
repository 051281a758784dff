#include "platform/SoundDevice.h"

#include <SDL.h>

namespace {

constexpr int framesAtOnce = 1024;  // 23 ms: short enough for a click to answer a finger

// One object, so that at the program's end the device falls silent before the mixer goes.
struct Output {
    Mixer mixer;
    SDL_AudioDeviceID device = 0;
    bool recording = false;

    void Close() {
        if (device) {
            SDL_CloseAudioDevice(device);
            SDL_QuitSubSystem(SDL_INIT_AUDIO);
        }
        device = 0;
        recording = false;
    }
    ~Output() { Close(); }
};

Output& TheOutput() {
    static Output output;
    return output;
}

void FillBlock(void* mixer, Uint8* bytes, int size) {
    static_cast<Mixer*>(mixer)->Mix({reinterpret_cast<float*>(bytes), size_t(size) / sizeof(float)});
}

}  // namespace

bool SoundDevice::Open() {
    Output& output = TheOutput();
    if (IsOpen()) return true;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
    SDL_AudioSpec wanted{};
    wanted.freq = Mixer::rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = framesAtOnce;
    wanted.callback = FillBlock;
    wanted.userdata = &output.mixer;
    output.device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (!output.device) {
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        return false;
    }
    SDL_PauseAudioDevice(output.device, 0);
    return true;
}

void SoundDevice::OpenForRecording() {
    Close();
    TheOutput().recording = true;
}

void SoundDevice::Close() {
    TheOutput().Close();
}

bool SoundDevice::IsOpen() {
    return TheOutput().device || TheOutput().recording;
}

std::vector<float> SoundDevice::Record(int frames) {
    std::vector<float> stereo(size_t(frames) * 2);
    if (TheOutput().recording) TheOutput().mixer.Mix(stereo);
    return stereo;
}

Mixer& SoundDevice::GetMixer() {
    return TheOutput().mixer;
}
