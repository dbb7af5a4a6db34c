#include "audiochannels.h"

#include <QMetaEnum>

#include <array>
#include <cmath>

namespace {

constexpr double silence = 1e-7;

struct ChannelState {
    double range = 1; // the gain at which the channel was mixed
    double volume = 1;
    bool muted = false;
};

struct AudioState {
    std::array<ChannelState, 6> channels{{{}, {}, {.range = 0.7}, {}, {.range = 0.5}, {}}};
    bool muted = false;
};

AudioState &audio()
{
    static AudioState state;
    return state;
}

ChannelState &stateOf(AudioChannels::Channel channel)
{
    return audio().channels[size_t(channel)];
}

} // namespace

bool AudioChannels::isMuted() const
{
    return audio().muted;
}

void AudioChannels::setMuted(bool muted)
{
    if (std::exchange(audio().muted, muted) != muted)
        Q_EMIT changed();
}

double AudioChannels::volume(Channel channel) const
{
    const auto &state = stateOf(channel);
    return state.muted ? silence : state.volume;
}

void AudioChannels::setVolume(Channel channel, double volume)
{
    stateOf(channel).volume = std::clamp(volume, silence, 1.0);
    Q_EMIT changed();
}

bool AudioChannels::isChannelMuted(Channel channel) const
{
    return stateOf(channel).muted;
}

void AudioChannels::muteChannel(Channel channel, bool mute)
{
    if (std::exchange(stateOf(channel).muted, mute) != mute)
        Q_EMIT changed();
}

double AudioChannels::gain(Channel channel) const
{
    if (audio().muted)
        return 0;
    const auto own = volume(channel) * stateOf(channel).range;
    return channel == Master ? own : own * volume(Master) * stateOf(Master).range;
}
