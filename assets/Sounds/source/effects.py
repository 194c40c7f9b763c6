"""Makes the sounds of creatures and buttons. Run it beside this file: python3 effects.py [Name ...]"""
import math
import sys

import rewards
from synth import air, bell, decay, finish, mallet, mix, path, room, tone, voice, write


def swell(length, attack=0.02, release=0.06):
    return path((0, 0), (attack, 1), (length - release, 0.8), (length, 0))


# Creatures chirp at 1.4 to 2.6 times their pitch, so these are low and slow when played as they are.

def chirp1():  # "wip?"
    return voice(0.24, path((0, 250), (0.10, 300), (0.24, 560)), path((0, 0.1), (0.24, 0.8)), swell(0.24))


def chirp2():  # "oh-wah"
    return voice(0.30, path((0, 430), (0.09, 300), (0.19, 420), (0.30, 350)), path((0, 0), (0.1, 0.1), (0.2, 1), (0.3, 0.5)),
                 swell(0.30, 0.015, 0.10))


def chirp3():  # "mi-mip"
    return mix((0, 0.8, voice(0.11, path((0, 360), (0.11, 430)), path((0, 0.2), (0.11, 0.6)), swell(0.11, 0.015, 0.04))),
               (0.13, 1, voice(0.15, path((0, 440), (0.05, 540), (0.15, 500)), path((0, 0.3), (0.15, 0.8)), swell(0.15, 0.015, 0.07))))


def chirp4():  # "brrup"
    roll = swell(0.30, 0.02, 0.07)
    return voice(0.30, path((0, 260), (0.18, 310), (0.30, 500)), path((0, 0.3), (0.18, 0.4), (0.3, 0.9)),
                 lambda t: roll(t) * (1 - 0.6 * max(0, math.sin(2 * math.pi * 27 * t)) * (t < 0.19)))


def land():
    return mix((0, 1, tone(0.2, path((0, 300), (0.05, 170), (0.2, 120)), decay(0.2, 0.004), ((1, 1), (2, 0.4), (3, 0.2)))),
               (0, 0.5, air(0.09, path((0, 700), (0.09, 250)), 1.2, decay(0.08))))


def pop():
    return mix((0, 1, tone(0.15, path((0, 260), (0.045, 620), (0.15, 800)), decay(0.17, 0.002), ((1, 1), (2, 0.45), (3, 0.12)))),
               (0, 0.35, air(0.03, path((0, 2200), (0.03, 900)), 1.0, decay(0.025, 0.001))))


def gulp():
    return mix((0, 0.8, voice(0.14, path((0, 420), (0.14, 170)), path((0, 0.9), (0.14, 0)), swell(0.14, 0.01, 0.04))),
               (0.15, 1, tone(0.14, path((0, 170), (0.05, 330), (0.14, 480)), decay(0.16, 0.006), ((1, 1), (2, 0.25)))),
               (0.30, 0.35, tone(0.08, path((0, 380), (0.08, 640)), decay(0.08, 0.004))))


def jump():
    # A spring that calms down while it rises.
    base = path((0, 190), (0.08, 330), (0.45, 420))
    return tone(0.45, lambda t: base(t) * (1 + 0.28 * math.exp(-5 * t) * math.sin(2 * math.pi * 17 * t)), decay(0.6, 0.006),
                ((1, 1), (2, 0.5), (3, 0.3), (4, 0.2), (5, 0.08)))


def squish():
    wobble = path((0, 0), (0.02, 1), (0.12, 0.5), (0.17, 0.9), (0.28, 0))
    return mix((0, 1, air(0.28, path((0, 1500), (0.1, 450), (0.18, 1000), (0.28, 350)), 0.35, wobble, 3)),
               (0, 0.35, voice(0.24, path((0, 230), (0.1, 130), (0.24, 210)), path((0, 0.6), (0.1, 0), (0.24, 0.5)), swell(0.24))))


def death():
    return mix((0, 0.8, air(0.5, path((0, 1900), (0.12, 900), (0.5, 260)), 0.9, decay(0.5, 0.01), 5)),
               (0.02, 0.55, voice(0.36, path((0, 470), (0.08, 520), (0.36, 190)), path((0, 0.8), (0.36, 0.05)), swell(0.36, 0.02, 0.2))))


def button_press():
    # A round knock, with a little wood in it.
    return mix((0, 1, mallet(392, 0.14, 0.5)), (0, 0.7, mallet(784, 0.14, 0.15)))


def button_release():
    return mix((0, 1, mallet(587, 0.11, 0.25)), (0, 0.2, air(0.012, path((0, 3000), (0.012, 2000)), 1.0, decay(0.012, 0.001))))


def popup_open():
    return room(mix((0, 0.35, air(0.20, path((0, 400), (0.2, 1800)), 0.5, path((0, 0), (0.13, 1), (0.2, 0)))),
                    (0.04, 0.7, mallet(392, 0.3)), (0.11, 0.9, mallet(587, 0.35)), (0.18, 1, mallet(784, 0.45))), 0.25)


def popup_close():
    return room(mix((0, 0.3, air(0.18, path((0, 1500), (0.18, 350)), 0.5, path((0, 0), (0.04, 1), (0.18, 0)))),
                    (0.0, 0.8, mallet(659, 0.25)), (0.08, 1, mallet(392, 0.3))), 0.2)


def error():
    # "Uh-uh", never a buzzer.
    return mix((0, 0.9, voice(0.13, path((0, 270), (0.13, 250)), lambda t: 0.35, swell(0.13, 0.012, 0.05))),
               (0.17, 1, voice(0.2, path((0, 215), (0.2, 180)), lambda t: 0.25, swell(0.2, 0.012, 0.1))))


def gain():
    return room(mix((0, 0.7, bell(1175, 0.35)), (0.07, 0.85, bell(1480, 0.4)), (0.14, 1, bell(1760, 0.6))), 0.2)


def reward():
    notes = [(0, 523), (0.08, 659), (0.16, 784), (0.24, 1047), (0.32, 1319), (0.46, 1568)]
    sparks = [(0.5 + 0.055 * i, 0.3 - 0.03 * i, bell(f, 0.5)) for i, f in enumerate((2093, 2637, 2349, 3136, 2637, 3136))]
    return room(mix((0, 0.5, air(0.5, path((0, 350), (0.42, 2600), (0.5, 1500)), 0.5, path((0, 0), (0.4, 0.9), (0.5, 0)), 7)),
                    *((at, 0.8, mallet(f, 0.6)) for at, f in notes),
                    (0.46, 0.6, mallet(1047, 0.8)), (0.46, 0.6, mallet(784, 0.8)), (0.46, 0.5, mallet(262, 0.8)), *sparks), 0.35, 0.7)


def tick():
    # The pendulum of a small wooden clock: long enough to be heard through a match.
    return mix((0, 1, mallet(1047, 0.2, 0.12)), (0, 0.5, mallet(523, 0.18, 0.2)), (0.004, 0.25, bell(2093, 0.16)))


def whoosh():
    return air(0.42, path((0, 280), (0.2, 1500), (0.42, 420)), 0.45, path((0, 0), (0.17, 1), (0.42, 0)), 11)


def boing():
    # A mat that gives way, and a long wobble after it.
    base = path((0, 120), (0.05, 210), (0.6, 165))
    return mix((0, 1, tone(0.6, lambda t: base(t) * (1 + 0.5 * math.exp(-4.5 * t) * math.sin(2 * math.pi * 13 * t)), decay(0.65, 0.004),
                     ((1, 1), (2, 0.5), (3, 0.25), (5, 0.08)))),
               (0, 0.4, air(0.08, path((0, 900), (0.08, 300)), 0.8, decay(0.07))))


def boom():
    # Small speakers can't play the low part: the ball of fire above it is what they tell.
    return mix((0, 0.8, tone(0.6, path((0, 170), (0.08, 85), (0.6, 42)), decay(0.7, 0.003), ((1, 1), (2, 0.4), (3, 0.15)))),
               (0, 1, air(0.6, path((0, 2000), (0.12, 1300), (0.3, 800), (0.6, 250)), 0.6, decay(0.7, 0.003), 4)),
               (0.02, 0.45, tone(0.28, path((0, 900), (0.06, 520), (0.28, 150)), decay(0.3), ((1, 1), (2, 0.3)))))


def thunder():
    roll = path((0, 0), (0.02, 1), (0.2, 0.35), (0.34, 0.8), (0.7, 0.3), (0.95, 0.55), (2.2, 0))
    return mix((0, 0.7, air(0.16, path((0, 4200), (0.16, 900)), 0.8, decay(0.14, 0.001), 3)),
               (0.03, 1, air(2.2, path((0, 520), (0.5, 190), (2.2, 90)), 0.8, roll, 8)))


def splash():
    drops = [(0.12 + 0.06 * i, 0.4 - 0.05 * i, tone(0.07, path((0, f), (0.07, f * 1.7)), decay(0.08, 0.004)))
             for i, f in enumerate((520, 700, 460, 810, 600))]
    return mix((0, 1, air(0.4, path((0, 900), (0.06, 2600), (0.4, 700)), 0.8, path((0, 0), (0.03, 1), (0.14, 0.45), (0.4, 0)), 6)), *drops)


def munch():
    def crunch(seed):
        return air(0.09, path((0, 1800), (0.09, 800)), 0.45, lambda t: decay(0.11, 0.002)(t) * (0.4 + 0.6 * (math.sin(2 * math.pi * 70 * t) > 0)), seed)
    return mix((0, 1, crunch(3)), (0.11, 0.75, crunch(9)))


def rising(low, high, length=0.42):
    return room(mix((0, 0.8, tone(length, path((0, low), (length, high)), path((0, 0), (0.05, 0.7), (length * 0.8, 1), (length, 0)),
                              ((1, 1), (2, 0.3), (3, 0.1)))),
                    (length * 0.72, 0.5, bell(high * 2, 0.4))), 0.2)


def grow():
    return rising(196, 587)


def shrink():
    return rising(660, 196, 0.36)


def magic():
    return room(mix(*((0.05 * i, 0.8 - 0.1 * i, bell(f, 0.5)) for i, f in enumerate((880, 1319, 1109, 1760)))), 0.35, 0.5)


def step():
    # A small foot on soft ground.
    return mix((0, 1, tone(0.09, path((0, 330), (0.03, 220), (0.09, 180)), decay(0.09, 0.003), ((1, 1), (2, 0.25)))),
               (0, 0.3, air(0.05, path((0, 900), (0.05, 400)), 0.9, decay(0.045))))


def golden_bell():
    return room(mix((0, 1, bell(1319, 0.7)), (0.0, 0.5, bell(1976, 0.5)), (0.05, 0.35, bell(2637, 0.5))), 0.25, 0.5)


def stamp():
    return mix((0, 1, tone(0.16, path((0, 210), (0.04, 120), (0.16, 90)), decay(0.15, 0.002), ((1, 1), (2, 0.4), (3, 0.2)))),
               (0, 0.7, air(0.04, path((0, 2600), (0.04, 700)), 0.9, decay(0.035, 0.001))),
               (0.03, 0.35, mallet(784, 0.25)))


# Name, maker, peak in decibels: what is heard all the time is softer.
SOUNDS = [
    ("Chirp1", chirp1, -15), ("Chirp2", chirp2, -15), ("Chirp3", chirp3, -15), ("Chirp4", chirp4, -15),
    ("Land", land, -6), ("Pop", pop, -4), ("Gulp", gulp, -6), ("Jump", jump, -6), ("Squish", squish, -7), ("Death", death, -6),
    ("ButtonPress", button_press, -5), ("ButtonRelease", button_release, -9), ("PopupOpen", popup_open, -11),
    ("PopupClose", popup_close, -9), ("Error", error, -8), ("Gain", gain, -9), ("Reward", reward, -6), ("Tick", tick, -9),
    ("Whoosh", whoosh, -9), ("Boing", boing, -8), ("Boom", boom, -4), ("Thunder", thunder, -9), ("Splash", splash, -9), ("Munch", munch, -7),
    ("Grow", grow, -9), ("Shrink", shrink, -9), ("Magic", magic, -10),
    ("Step", step, -14), ("Bell", golden_bell, -11), ("Stamp", stamp, -8),
    ("Victory", rewards.victory, -6), ("Triumph", rewards.triumph, -6), ("Out", rewards.out, -10),
    ("ChestDrop", rewards.chest_drop, -4), ("ChestShake", rewards.chest_shake, -2), ("ChestBurst", rewards.chest_burst, -2),
    ("CardTurn", rewards.card_turn, -10), ("CountUp", rewards.count_up, -11),
    ("RevealCommon", rewards.reveal_common, -10), ("RevealRare", rewards.reveal_rare, -9), ("RevealEpic", rewards.reveal_epic, -8),
    ("RevealLegendary", rewards.reveal_legendary, -7), ("RevealAbsolute", rewards.reveal_absolute, -6),
]

for name, make, peak in SOUNDS:
    if len(sys.argv) < 2 or name in sys.argv[1:]:
        write(f"../{name}.ogg", finish(make(), peak))
