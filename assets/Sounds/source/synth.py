"""A small synthesiser: every function returns a list of samples that can be mixed, shaped and written."""
import array
import math
import random
import subprocess
import tempfile
import wave

RATE = 48000


def path(*points):
    """A value that moves in straight lines through (time, value) points."""
    def at(t):
        for (t0, v0), (t1, v1) in zip(points, points[1:]):
            if t < t1:
                return v0 + (v1 - v0) * max(0.0, t - t0) / (t1 - t0)
        return points[-1][1]
    return at


def decay(seconds, attack=0.003):
    """Loudness that rises at once and has fallen to a thousandth after the given time."""
    return lambda t: min(1.0, t / attack) * math.exp(-6.9 * t / seconds)


def tone(length, pitch, loudness, partials=((1, 1.0),)):
    """Sine waves on a moving pitch; partials are (multiple, strength)."""
    out, phase = [], 0.0
    for n in range(int(length * RATE)):
        t = n / RATE
        phase += 2 * math.pi * pitch(t) / RATE
        out.append(loudness(t) * sum(s * math.sin(phase * m) for m, s in partials))
    return out


def voice(length, pitch, mouth, loudness):
    """A little throat: overtones that are strong where the mouth, open from 0 to 1, lets them through."""
    out, phase, weights = [], 0.0, []
    for n in range(int(length * RATE)):
        t = n / RATE
        f = pitch(t)
        if n % 48 == 0:
            low, high = 280 + 550 * mouth(t), 750 + 1100 * mouth(t)
            weights = [(k, (math.exp(-((k * f - low) / 260) ** 2) + 0.45 * math.exp(-((k * f - high) / 330) ** 2)
                            + 0.12 / k)) for k in range(1, 11) if k * f < 5000]
            total = sum(w for _, w in weights)
            weights = [(k, w / total) for k, w in weights]
        phase += 2 * math.pi * f / RATE
        out.append(loudness(t) * sum(w * math.sin(k * phase) for k, w in weights))
    return out


def air(length, centre, width, loudness, seed=1):
    """Noise around a moving frequency; a greater width is airier."""
    dice, low, band, out = random.Random(seed), 0.0, 0.0, []
    for n in range(int(length * RATE)):
        t = n / RATE
        f = 2 * math.sin(math.pi * min(centre(t), 7000) / RATE)
        low += f * band
        band += f * (dice.uniform(-1, 1) - low - width * band)
        out.append(loudness(t) * band * width)
    return out


def mallet(pitch, length=0.5, bright=0.25, strength=1.0):
    """A soft stick on a wooden bar."""
    body = tone(length, lambda t: pitch, decay(length), ((1, strength),))
    ring = tone(length, lambda t: pitch, decay(length * 0.3), ((4, strength * bright), (9.2, strength * bright * 0.2)))
    return mix((0, 1, body), (0, 1, ring))


def bell(pitch, length=0.8, strength=1.0):
    body = tone(length, lambda t: pitch, decay(length), ((1, strength), (2.01, strength * 0.25)))
    ring = tone(length, lambda t: pitch, decay(length * 0.4), ((2.76, strength * 0.3), (5.4, strength * 0.1)))
    return mix((0, 1, body), (0, 1, ring))


def mix(*parts):
    """Adds parts given as (start in seconds, gain, samples)."""
    out = [0.0] * max(int(at * RATE) + len(samples) for at, _, samples in parts)
    for at, gain, samples in parts:
        start = int(at * RATE)
        for i, s in enumerate(samples):
            out[start + i] += gain * s
    return out


def room(samples, amount=0.2, length=0.35):
    """A small friendly room: four echoes that feed themselves, smoothed by two that only scatter."""
    total = len(samples) + int(length * RATE)
    dry = samples + [0.0] * (total - len(samples))
    wet = [0.0] * total
    for delay in (1423, 1637, 1847, 2053):
        gain = 10 ** (-3 * delay / RATE / length)
        line, dull = [0.0] * delay, 0.0
        for i in range(total):
            echo = line[i % delay]
            dull += 0.45 * (echo - dull)
            line[i % delay] = dry[i] + gain * dull
            wet[i] += echo * 0.25
    for delay in (241, 83):
        line = [0.0] * delay
        for i in range(total):
            old = line[i % delay]
            line[i % delay] = wet[i] + 0.6 * old
            wet[i] = old - 0.6 * line[i % delay]
    return [d + amount * w for d, w in zip(dry, wet)]


def finish(samples, peak_db):
    """No rumble below hearing, silent ends, and the wanted peak."""
    out, slow = [], 0.0
    for s in samples:
        slow += 0.003 * (s - slow)
        out.append(s - slow)
    top = max(map(abs, out))
    # What nobody hears at the end only makes the file longer.
    while len(out) > 1 and abs(out[-1]) < top * 0.002:
        out.pop()
    fade = min(len(out) // 4, int(0.012 * RATE))
    for i in range(fade):
        out[-1 - i] *= i / fade
    for i in range(24):
        out[i] *= i / 24
    gain = 10 ** (peak_db / 20) / max(map(abs, out))
    return [s * gain for s in out]


def write(name, samples, quality=4):
    """An Ogg Vorbis file, one channel."""
    with tempfile.NamedTemporaryFile(suffix=".wav") as file:
        with wave.open(file.name, "wb") as out:
            out.setparams((1, 2, RATE, 0, "NONE", ""))
            out.writeframes(array.array("h", (round(s * 32767) for s in samples)).tobytes())
        subprocess.run(["oggenc", "-Q", "-q", str(quality), "--serial", "1", "-o", name, file.name], check=True)
