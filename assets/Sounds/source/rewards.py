"""Chests, what they reveal, and the moments that are celebrated. The menu's music is in F, that of matches in C: so are these."""
import math
import random

from synth import air, bell, decay, mallet, mix, path, room, tone, voice

NAMES = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}


def pitch(note):
    """From names such as "Bb4"."""
    half_tones = NAMES[note[0]] + (-1 if "b" in note else 0) + 12 * int(note[-1])
    return 440 * 2 ** ((half_tones - 57) / 12)


def run(notes, gap, strength, length=0.6, start=0.0, stick=mallet):
    """One note after the other."""
    return [(start + i * gap, strength, stick(pitch(note), length)) for i, note in enumerate(notes.split())]


def chord(notes, strength, length, start=0.0, stick=mallet):
    """All at once, but for the little that hands take."""
    return run(notes, 0.012, strength, length, start, stick)


def choir(notes, strength, length, start=0.0):
    """Creatures that sing "ah", each a little late and a little off."""
    dice = random.Random(len(notes))
    loudness = path((0, 0), (0.07, 1), (length * 0.55, 0.75), (length, 0))
    parts = []
    for note in notes.split():
        f, wobble = pitch(note) * dice.uniform(0.995, 1.005), dice.uniform(4.6, 5.8)
        # They slide up to their note, as children do.
        slide = path((0, f * 0.93), (0.08, f), (length, f))
        parts.append((start + dice.uniform(0, 0.03), strength,
                      voice(length, lambda t, s=slide, w=wobble: s(t) * (1 + 0.006 * math.sin(2 * math.pi * w * t)),
                            path((0, 0.15), (0.12, 0.75), (length, 0.4)), loudness)))
    return parts


def glitter(count, start, span, strength, seed=1, low=0):
    """Small bells that fall like sparks: many at first, softer and softer."""
    dice = random.Random(seed)
    notes = [pitch(n) for n in ("F6", "A6", "C7", "D7", "F7")[low:]]
    return [(start + span * (i / count) ** 1.3, strength * (1 - 0.75 * i / count), bell(dice.choice(notes), 0.4)) for i in range(count)]


def chest_drop():
    # Full and heavy: wood on stone, the lid claps after it, and something inside rings.
    coins = [(0.06 + 0.035 * i, 0.16 - 0.025 * i, bell(f, 0.16)) for i, f in enumerate((2350, 2790, 2093, 2637, 2489))]
    return room(mix((0, 1, tone(0.3, path((0, 190), (0.05, 95), (0.3, 62)), decay(0.3, 0.002), ((1, 1), (2, 0.6), (3, 0.35), (5, 0.12)))),
                    (0, 0.8, mallet(233, 0.18, 0.6)), (0, 0.4, air(0.09, path((0, 1500), (0.09, 400)), 0.8, decay(0.08, 0.001))),
                    (0.1, 0.5, mallet(311, 0.12, 0.5)), (0.17, 0.22, mallet(294, 0.1, 0.5)), *coins), 0.15, 0.25)


def chest_shake():
    # Something wants to get out: three knocks from inside, and the coins with them.
    parts = []
    for at, strength, wood, coin in ((0.0, 1, 262, 2093), (0.085, 0.7, 330, 2489), (0.17, 0.85, 294, 2217)):
        parts += [(at, strength, mallet(wood, 0.11, 0.45)), (at + 0.012, 0.13 * strength, bell(coin, 0.14)),
                  (at, 0.35 * strength, air(0.03, path((0, 1600), (0.03, 700)), 0.9, decay(0.028, 0.001)))]
    return mix(*parts)


def chest_burst():
    # A cork, and all that was pressed behind it. Without a pitch of its own: the chord of what comes out begins at the same time.
    # Hardly any of it is deep, which would only leave less room for what is heard.
    return room(mix((0, 0.9, tone(0.11, path((0, 240), (0.03, 620), (0.11, 900)), decay(0.11, 0.002), ((1, 1), (2, 0.3)))),
                    (0.01, 0.5, tone(0.35, path((0, 150), (0.35, 55)), decay(0.35, 0.003), ((1, 1), (2, 0.4)))),
                    (0.02, 0.95, air(0.6, path((0, 600), (0.16, 2100), (0.6, 900)), 0.55, path((0, 0), (0.05, 1), (0.2, 0.5), (0.6, 0)), 13)),
                    *glitter(7, 0.1, 0.45, 0.1, seed=4, low=1)), 0.25, 0.4)


def card_turn():
    # Thick paper: it bends, then lies.
    return mix((0, 1, air(0.17, path((0, 500), (0.1, 1600), (0.17, 900)), 0.4, path((0, 0), (0.09, 1), (0.17, 0)), 5)),
               (0.13, 0.5, tone(0.07, path((0, 420), (0.07, 260)), decay(0.07, 0.002), ((1, 1), (2, 0.4)))))


def count_up():
    # As counters run: quickly at first, and a small bell when they arrive.
    notes = "F5 G5 A5 C6 D6 F6 G6 A6 C7".split()
    at = [0.55 * (1 - (1 - i / len(notes)) ** 0.7) for i in range(len(notes))]
    return mix(*((t, 0.5 + 0.04 * i, mallet(pitch(n), 0.11, 0.1)) for i, (t, n) in enumerate(zip(at, notes))),
               (0.55, 0.75, bell(pitch("F6"), 0.35)))


def reveal_common():
    return room(mix(*run("C5 F5", 0.09, 0.9, 0.5)), 0.25)


def reveal_rare():
    return room(mix(*run("F4 A4 C5 F5", 0.075, 0.8, 0.6), *run("C6", 0, 0.35, 0.6, 0.3, bell), *glitter(3, 0.36, 0.2, 0.2)), 0.3, 0.5)


def reveal_epic():
    return room(mix(*run("F4 A4 C5 F5 A5", 0.07, 0.75, 0.7), *chord("F4 C5 A5 C6", 0.6, 0.9, 0.37), *choir("F4 C5", 0.3, 0.8, 0.37),
                    (0.37, 0.5, mallet(pitch("F3"), 0.9)), *glitter(9, 0.42, 0.6, 0.32, seed=2)), 0.35, 0.7)


def reveal_legendary():
    # A step up on the way: Bb, C, and home to F.
    return room(mix((0, 0.25, air(0.5, path((0, 350), (0.45, 2000), (0.5, 1500)), 0.5, path((0, 0), (0.42, 1), (0.5, 0)), 7)),
                    *run("F4 Bb4 D5 F5", 0.06, 0.9, 0.5), *run("G4 C5 E5 G5", 0.06, 0.95, 0.5, 0.26),
                    *chord("F4 A4 C5 F5 A5 C6", 0.55, 1.3, 0.54), *choir("F4 A4 C5 F5", 0.3, 1.2, 0.54),
                    (0.54, 0.7, mallet(pitch("F3"), 1.3)), *chord("F6 C7", 0.2, 1.0, 0.6, bell),
                    *glitter(16, 0.62, 1.0, 0.42, seed=3)), 0.4, 0.9)


def reveal_absolute():
    # Three steps, each higher than one expects, and everybody sings.
    return room(mix((0, 0.3, air(1.0, path((0, 250), (0.95, 2300), (1.0, 1500)), 0.5, path((0, 0), (0.9, 1), (1.0, 0)), 7)),
                    *run("F4 A4 C5 F5", 0.055, 0.9, 0.55), (0.0, 0.5, mallet(pitch("F3"), 0.5)),
                    *run("Ab4 C5 Eb5 Ab5", 0.055, 0.95, 0.55, 0.32), (0.32, 0.5, mallet(pitch("Ab3"), 0.5)),
                    *run("Bb4 D5 F5 Bb5", 0.055, 1.0, 0.55, 0.64), (0.64, 0.55, mallet(pitch("Bb3"), 0.5)),
                    *choir("Ab4 C5", 0.2, 0.4, 0.32), *choir("Bb4 D5", 0.25, 0.42, 0.64),
                    *chord("F4 A4 C5 F5 A5 C6 F6", 0.5, 1.8, 1.0), *choir("F4 A4 C5 F5 A5", 0.32, 1.7, 1.0),
                    (1.0, 0.8, mallet(pitch("F3"), 1.8)), (1.0, 0.5, mallet(pitch("F2"), 1.8, 0.6)),
                    *run("C6 F6 A6 C7", 0.09, 0.22, 0.9, 1.1, bell), *glitter(26, 1.1, 1.5, 0.5, seed=5)), 0.45, 1.1)


def victory():
    # Ta-ta-ta-taa! The crowd joins in on the last one.
    return room(mix(*chord("E4 G4 C5", 1.3, 0.22), *chord("E4 G4 C5", 1.1, 0.22, 0.13), *chord("F4 A4 D5", 1.3, 0.28, 0.26),
                    *chord("G4 B4 E5", 1.3, 0.35, 0.45), *chord("C4 G4 C5 E5 G5 C6", 0.6, 1.2, 0.68),
                    (0.68, 0.7, mallet(pitch("C3"), 1.2)), *choir("C4 G4 C5 E5", 0.36, 1.15, 0.68),
                    *run("G5 C6 E6 G6", 0.07, 0.35, 0.8, 0.76, bell)), 0.35, 0.7)


def triumph():
    # The last one is swallowed with relish, and then: ta-daa.
    return room(mix((0, 0.55, voice(0.15, path((0, 430), (0.15, 165)), path((0, 0.9), (0.15, 0)), path((0, 0), (0.015, 1), (0.11, 0.8), (0.15, 0)))),
                    (0.13, 0.5, tone(0.12, path((0, 170), (0.05, 360), (0.12, 520)), decay(0.13, 0.005), ((1, 1), (2, 0.3)))),
                    *chord("G4 B4 D5", 1.2, 0.25, 0.27), *chord("C4 G4 C5 E5 G5", 0.65, 0.8, 0.42), *choir("C5 E5", 0.35, 0.5, 0.42),
                    (0.46, 0.22, bell(pitch("C6"), 0.7)), (0.53, 0.2, bell(pitch("G6"), 0.6))), 0.3, 0.5)


def out():
    # "Wah, wah, waaah", and a small thing that falls over.
    def wah(length, note, fall):
        f = pitch(note)
        return voice(length, lambda t: path((0, f * 1.03), (0.05, f), (length, f * fall))(t) * (1 + 0.012 * math.sin(2 * math.pi * 6 * t)),
                     path((0, 0), (length * 0.4, 0.8), (length, 0.05)), path((0, 0), (0.03, 1), (length * 0.7, 0.75), (length, 0)))
    return room(mix((0, 0.85, wah(0.19, "E4", 0.97)), (0.21, 0.85, wah(0.19, "D4", 0.97)), (0.42, 1, wah(0.5, "C4", 0.8)),
                    (0.95, 0.35, mallet(pitch("G3"), 0.12, 0.4)), (1.04, 0.2, mallet(pitch("E3"), 0.1, 0.4))), 0.2)
