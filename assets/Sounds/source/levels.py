"""Prints how loud the effects are beside the music of a match, as the ear hears them: python3 levels.py [Name ...]"""
import array
import json
import math
import pathlib
import subprocess
import sys

FOLDER = pathlib.Path(__file__).resolve().parent.parent
RATE = 48000
# The ear sums up what it hears within this time: a shorter sound seems softer.
EAR_SECONDS = 0.2
# What the game plays faster than it was made, in the middle.
PITCHES = {"Chirp1": 1.9, "Chirp2": 1.9, "Chirp3": 1.9, "Chirp4": 1.9}


def read(name):
    """The samples of a file; of two channels the mean."""
    wave = subprocess.run(["oggdec", "-Q", "-R", "-o", "-", FOLDER / f"{name}.ogg"], check=True, capture_output=True).stdout
    samples = array.array("h", wave)
    channels = 2 if name in ("Match", "Menu") else 1
    return [sum(samples[i:i + channels]) / channels / 32768 for i in range(0, len(samples), channels)]


def faster(samples, pitch):
    return samples if pitch == 1 else [samples[int(i * pitch)] for i in range(int(len(samples) / pitch))]


def powers(samples):
    """How strong the ear finds each moment: it is deaf to low sounds and a little to very high ones (the A curve)."""
    for corner in (20.6, 20.6, 107.7, 737.9):
        keep, last, out = 1 / (1 + 2 * math.pi * corner / RATE), 0.0, 0.0
        for i, s in enumerate(samples):
            out = keep * (out + s - last)
            last = s
            samples[i] = out
    keep = 1 - math.exp(-2 * math.pi * 12194 / RATE)
    for _ in range(2):
        out = 0.0
        for i, s in enumerate(samples):
            out += keep * (s - out)
            samples[i] = out
    return [s * s for s in samples]


def loudest(strengths):
    """The mean over the loudest moment that the ear hears as one."""
    window = int(EAR_SECONDS * RATE)
    best = now = 0.0
    for i, s in enumerate(strengths):
        now += s - (strengths[i - window] if i >= window else 0)
        best = max(best, now)
    return best / window


settings = json.loads((FOLDER.parent / "Settings/SoundSettings.json").read_text())
volume = next(music["volume"] for music in settings["m_musicSettings"] if music["soundId"] == "Gameplay")
music = powers(read("Match"))
beside = sum(music) / len(music) * volume ** 2

names = sys.argv[1:] or sorted(file.stem for file in FOLDER.glob("*.ogg") if file.stem not in ("Match", "Menu"))
levels = {name: 10 * math.log10(loudest(powers(faster(read(name), PITCHES.get(name, 1)))) / beside) for name in names}
for name, level in sorted(levels.items(), key=lambda pair: pair[1]):
    print(f"{name:16}{level:+6.1f} dB  {'#' * max(0, round(level + 20))}")
