'use strict';

/** All sounds are made here, note by note. The page's audio element sets how loud they are. */
class Sound {
  constructor(speaker, effects, music) {
    this.context = new AudioContext();
    this.master = this.context.createGain();
    this.master.connect(this.context.destination);
    const follow = () => { this.master.gain.value = speaker.muted ? 0 : speaker.volume; };
    speaker.addEventListener('volumechange', follow);
    follow();
    this.effects = effects;
    this.noise = this.noiseBuffer();
    if (music) this.playMusic();
    const wake = () => this.context.resume();
    addEventListener('pointerdown', wake, { once: true });
    document.addEventListener('visibilitychange', () => document.hidden ? this.context.suspend() : wake());
  }

  noiseBuffer() {
    const buffer = this.context.createBuffer(1, this.context.sampleRate, this.context.sampleRate);
    const samples = buffer.getChannelData(0);
    for (let i = 0; i < samples.length; ++i) samples[i] = Math.random() * 2 - 1;
    return buffer;
  }

  /** A tone that fades out. It may glide to another pitch. */
  tone(pitch, { after = 0, lasts = .2, loud = .2, shape = 'sine', to = pitch, soft = .005 } = {}) {
    const start = this.context.currentTime + after;
    const oscillator = new OscillatorNode(this.context, { type: shape, frequency: pitch });
    const gain = new GainNode(this.context, { gain: 0 });
    gain.gain.setValueAtTime(0, start);
    gain.gain.linearRampToValueAtTime(loud, start + soft);
    gain.gain.exponentialRampToValueAtTime(.0008, start + lasts);
    oscillator.frequency.exponentialRampToValueAtTime(to, start + lasts);
    oscillator.connect(gain).connect(this.master);
    oscillator.start(start);
    oscillator.stop(start + lasts);
  }

  /** Filtered noise: wind, wood and metal. */
  rush(pitch, { lasts = .2, loud = .2, to = pitch, sharp = 1 } = {}) {
    const start = this.context.currentTime;
    const source = new AudioBufferSourceNode(this.context, { buffer: this.noise, loop: true });
    const filter = new BiquadFilterNode(this.context, { type: 'bandpass', frequency: pitch, Q: sharp });
    const gain = new GainNode(this.context, { gain: loud });
    filter.frequency.exponentialRampToValueAtTime(to, start + lasts);
    gain.gain.exponentialRampToValueAtTime(.0008, start + lasts);
    source.connect(filter).connect(gain).connect(this.master);
    source.start(start, Math.random() * .5);
    source.stop(start + lasts);
  }

  play(name, detail) {
    if (this.effects) this[name](detail);
  }

  click() { this.tone(900, { lasts: .05, loud: .12, shape: 'triangle', to: 500 }); }
  start() { this.rush(300, { lasts: .45, loud: .3, to: 2400 }); }
  reelStop(reel) {
    this.tone(150 + reel * 14, { lasts: .16, loud: .5, to: 55 });
    this.rush(1500, { lasts: .05, loud: .25, sharp: .5 });
  }
  suspense() {
    for (let i = 0; i < 10; ++i) this.tone(330 * 1.06 ** i, { after: i * .07, lasts: .12, loud: .09, shape: 'triangle' });
  }
  count(share) { this.tone(1100 + share * 900, { lasts: .07, loud: .07, shape: 'triangle' }); }
  smallWin() { this.melody([523, 659, 784, 1047], .08, .16); }
  greatWin() {
    this.melody([523, 523, 659, 784, 659, 784, 1047, 1319], .13, .2);
    for (const pitch of [262, 330, 392]) this.tone(pitch, { after: .9, lasts: 1.6, loud: .09, shape: 'sawtooth', soft: .05 });
  }
  melody(pitches, step, loud) {
    pitches.forEach((pitch, i) => {
      this.tone(pitch, { after: i * step, lasts: .5, loud, shape: 'triangle' });
      this.tone(pitch * 2, { after: i * step, lasts: .3, loud: loud / 3 });
    });
  }

  /** A quiet tune without end: four chords, and notes of each by chance. */
  playMusic() {
    const chords = [[196, 247, 294, 392], [165, 196, 247, 330], [131, 196, 262, 330], [147, 220, 294, 370]];
    const beat = .33;
    let next = 0;
    let count = 0;
    setInterval(() => {
      if (this.context.state !== 'running') return;
      next = Math.max(next, this.context.currentTime);
      while (next < this.context.currentTime + 1.5) {
        const after = next - this.context.currentTime;
        const chord = chords[Math.floor(count / 8) % chords.length];
        if (count % 8 === 0) this.tone(chord[0] / 2, { after, lasts: 2.4, loud: .07, soft: .08 });
        if (count % 2 === 0 || Math.random() < .45)
          this.tone(chord[Math.floor(Math.random() * 4)] * 2, { after, lasts: .7, loud: .028, shape: 'triangle' });
        next += beat;
        ++count;
      }
    }, 500);
  }
}
