"""Writes the two scores and renders them as seamless loops. Run it beside this file: python3 music.py [Menu] [Match]"""
import array
import subprocess
import sys
import tempfile
import wave

from score import Score, bars, number, root, strings

SOUND_FONT = "/usr/share/sounds/sf2/FluidR3_GM.sf2"
RATE = 48000
UKULELE, LEAD, MARIMBA, BASS, GLOCKENSPIEL, PLUCKED, CLARINET = 0, 1, 2, 3, 4, 5, 6


def strum(score, at, chord, strength, length, up=False):
    """All strings, one shortly after the other; upwards only the high ones, softer."""
    notes = strings(chord)[::-1][:3] if up else strings(chord)
    for i, note in enumerate(notes):
        score.note(UKULELE, at, length, note, strength - 3 * i - (14 if up else 0), late=i * (10 if up else 14))


def accompany(score, at, chords, stroke, bass, strength):
    """One bar. Strokes are D, U or a dot for each eighth; the bass plays r (root), f (fifth), o (octave) or a dot."""
    for i in range(8):
        chord = chords[i * len(chords) // 8]
        if stroke[i] != ".":
            # Silent before the next chord, which it might rub against.
            left = 8 // len(chords) - i % (8 // len(chords))
            strum(score, at + i, chord, strength + (6 if i % 4 == 2 else 0), min(1.6, left * 0.95), up=stroke[i] == "U")
        if bass[i] != ".":
            note = root(chord) + {"r": 0, "f": 7, "o": 12}[bass[i]]
            # Deep notes of small speakers: never far above the root's octave.
            length = 1 + next((n for n in range(7 - i) if bass[i + 1 + n] != "."), 7 - i)
            score.note(BASS, at + i, min(length, 3) * 0.85, note - 12 if note > 55 else note, 88 if i % 4 == 0 else 78)


def arpeggio(score, channel, at, chords, order, strength, shift=0):
    """Chord notes from low to high, by number, for each eighth of one bar."""
    for i, which in enumerate(order):
        if which != ".":
            notes = sorted(strings(chords[i * len(chords) // 8]))
            step = int(which)
            score.note(channel, at + i, 0.9, notes[step % 4] + 12 * (step // 4) + shift, strength - (8 if i % 2 else 0))


def menu():
    """A lazy sunny walk in F: verse, verse, bridge, verse and a breather, with a little swing."""
    s = Score(swing=0.6, seed=4)
    s.instrument(UKULELE, 24, 84, 46)
    s.instrument(LEAD, 78, 68, 68, 62)
    s.instrument(MARIMBA, 12, 92, 86, 50)
    s.instrument(BASS, 32, 92, 64, 15)
    s.instrument(GLOCKENSPIEL, 9, 76, 40, 70)
    s.instrument(PLUCKED, 45, 84, 34, 55)
    s.instrument(CLARINET, 71, 58, 52, 60)
    s.instrument(9, 0, 124, 64, 30)

    verse = bars("F | Am | Bb | C7 | F | Am | Gm7 C7 | F")
    bridge = bars("Bb | Bbm6 | F | D7 | Gm7 | Bbm6 | C7sus | C7")
    breather = bars("Dm | Bb | F | C | Dm | Bb | Gm7 | C7")

    tune = ("r:1 C5:1 F5:1 G5:1 A5:2 C6:2 | A5:3 G5:1 E5:2 r:2 | r:1 D5:1 F5:1 G5:1 Bb5:2 A5:1 G5:1 | G5:3 E5:1 C5:2 r:2 |"
            "r:1 C5:1 F5:1 G5:1 A5:2 C6:2 | D6:1 C6:1 A5:2 E5:2 G5:2 | Bb5:1 A5:1 G5:2 E5:1 F5:1 G5:2 | F5:4 r:4")
    second = ("r:1 C5:1 F5:1 G5:1 A5:1 C6:1 A5:1 F5:1 | E5:1 G5:1 A5:2 E5:2 r:2 | r:1 D5:1 F5:1 Bb5:1 D6:2 C6:1 Bb5:1 |"
              "C6:1 Bb5:1 G5:2 E5:2 r:2 | r:1 C5:1 F5:1 G5:1 A5:2 C6:2 | E6:2 C6:1 A5:1 C6:2 r:2 |"
              "Bb5:1 D6:1 C6:1 Bb5:1 G5:2 E5:2 | F5:3 A5:1 F5:2 r:2")
    bridge_tune = ("D6:3 C6:1 Bb5:2 F5:2 | Db6:3 C6:1 Bb5:2 G5:2 | C6:3 Bb5:1 A5:2 F5:2 | F#5:1 A5:1 C6:2 D6:2 r:2 |"
                   "Bb5:3 A5:1 G5:2 D5:2 | Bb5:1 C6:1 Db6:2 Bb5:2 G5:2 | C6:2 r:1 G5:1 Bb5:2 G5:2 | C6:1 Bb5:1 G5:1 E5:1 C5:2 r:2")
    bridge_low = "D4:8 | Db4:8 | C4:6 F4:2 | F#4:6 A4:2 | G4:8 | G4:4 F4:4 | F4:4 G4:4 | E4:6 r:2"
    # Where the tune rests, someone answers.
    answers = ("r:8 | r:6 E5:1 G5:1 | r:8 | r:6 G5:1 E5:1 | r:8 | r:8 | r:8 | r:4 C6:1 A5:1 F5:1 C5:1")
    calls = ("D5:1 r:1 F5:1 A5:1 r:4 | r:4 F5:1 D5:1 Bb4:2 | C5:1 r:1 F5:1 A5:1 r:4 | r:4 G5:1 E5:1 C5:2 |"
             "D5:1 r:1 F5:1 A5:1 r:4 | r:4 D5:1 F5:1 Bb5:2 | Bb5:1 A5:1 G5:2 r:4 | r:4 E5:1 G5:1 Bb5:2")

    def section(start, chords, stroke, bass, strength, beat):
        for i, bar in enumerate(chords):
            at = (start + i) * 8
            accompany(s, at, bar, stroke[i % len(stroke)], bass[i % len(bass)], strength)
            for pitch, pattern, loud in beat:
                s.drums(at, pattern, pitch, loud)

    easy, lively = ["D..U.UD.", "D.DU.UDU"], ["D.DU.UDU"]
    walk = ["r...f...", "r...f..r"]
    shaker = (70, "o.x.o.x.o.x.o.x.", 52)
    snap = (37, "....x.......x...", 46)
    thump = (36, "x.......x.....o.", 62)
    section(0, verse, easy, walk, 70, [shaker, thump])
    section(8, verse, lively, walk, 72, [shaker, thump, snap])
    section(16, bridge, ["D...D.DU"], ["r...f...", "r.....f."], 68, [(70, "o...x...o...x...", 46), (36, "x...............", 58)])
    section(24, verse, lively, ["r..rf...", "r...f.fr"], 74, [shaker, thump, snap, (54, "....o.......o.x.", 40)])
    section(32, breather, ["D......."], ["r......."], 62, [(70, "....x.......x...", 46), (76, "..........o.x...", 34)])

    s.melody(LEAD, 0, tune, 86)
    s.melody(MARIMBA, 0, answers, 72)
    s.melody(LEAD, 64, second, 88)
    s.melody(MARIMBA, 64, answers, 74)
    for i, bar in enumerate(verse):
        arpeggio(s, PLUCKED, (8 + i) * 8, bar, "0.2.1.3.", 66)
        arpeggio(s, PLUCKED, (24 + i) * 8, bar, "0.2.3.2.", 68)
    s.melody(MARIMBA, 128, bridge_tune, 92)
    s.melody(CLARINET, 128, bridge_low, 66)
    s.melody(LEAD, 192, tune, 86)
    s.melody(GLOCKENSPIEL, 192, tune, 78)
    s.melody(MARIMBA, 192, answers, 76)
    s.melody(PLUCKED, 256, calls, 88)
    for i, bar in enumerate(breather):
        arpeggio(s, MARIMBA, (32 + i) * 8, bar, "0.12.31.", 60)
    s.drums(39 * 8, "........o.x.x.x.", 77, 44)
    return s, 556000, 320


def match():
    """A cheeky chase in C: the marimba never stands still."""
    s = Score(seed=9)
    s.instrument(UKULELE, 24, 78, 44, 25)
    s.instrument(LEAD, 73, 72, 66, 50)
    s.instrument(MARIMBA, 12, 106, 84, 35)
    s.instrument(BASS, 33, 94, 64, 8)
    s.instrument(GLOCKENSPIEL, 9, 76, 40, 60)
    s.instrument(PLUCKED, 45, 90, 36, 45)
    s.instrument(CLARINET, 71, 66, 52, 45)
    s.instrument(9, 0, 127, 64, 20)

    verse = bars("C | C | Bb | F | C | Am | Dm7 | G")
    chase = bars("Am | Em | F | C | Am | Em | F | G")
    sneak = bars("Dm | G | Em | Am | Dm | G | F | G7")

    tune = ("G5:1 E5:1 G5:1 C6:2 G5:1 A5:1 G5:1 | E5:1 G5:2 E5:1 D5:1 C5:2 r:1 | F5:1 D5:1 F5:1 Bb5:2 F5:1 G5:1 F5:1 |"
            "A5:1 C6:2 A5:1 G5:1 F5:2 r:1 | G5:1 E5:1 G5:1 C6:2 D6:1 E6:2 | E6:1 D6:1 C6:2 A5:2 C6:2 |"
            "D6:1 C6:1 A5:1 F5:2 A5:1 C6:2 | B5:2 D6:1 B5:1 G5:2 r:2")
    second = ("G5:1 E5:1 G5:1 C6:2 G5:1 A5:1 G5:1 | E6:1 D6:1 C6:1 G5:2 E5:1 C5:1 r:1 | F5:1 D5:1 F5:1 Bb5:2 C6:1 D6:2 |"
              "C6:1 A5:2 F5:1 A5:1 C6:2 r:1 | G5:1 E5:1 G5:1 C6:2 D6:1 E6:2 | E6:1 C6:1 A5:2 C6:1 B5:1 A5:2 |"
              "F5:1 A5:1 C6:1 D6:2 C6:1 A5:2 | G5:1 A5:1 B5:1 D6:2 r:3")
    chase_tune = ("E6:3 C6:1 A5:2 B5:1 C6:1 | B5:3 G5:1 E5:2 r:2 | A5:1 C6:1 F6:2 E6:1 C6:1 A5:2 | G5:4 r:2 G5:1 B5:1 |"
                  "C6:1 B5:1 A5:1 C6:2 E6:1 C6:2 | B5:1 A5:1 G5:1 B5:2 D6:1 B5:2 | A5:1 G5:1 F5:1 A5:2 C6:1 A5:2 |"
                  "D6:2 B5:1 G5:1 A5:1 B5:1 D6:1 r:1")
    chase_low = "C5:4 A4:4 | B4:4 G4:4 | A4:4 C5:4 | G4:4 E4:4 | A4:4 C5:4 | B4:4 G4:4 | A4:4 F4:4 | G4:4 B4:2 D5:2"
    sneak_tune = ("D5:1 r:1 F5:1 A5:1 r:4 | r:4 B5:1 A5:1 G5:2 | E5:1 r:1 G5:1 B5:1 r:4 | r:4 C6:1 B5:1 A5:2 |"
                  "D5:1 r:1 F5:1 A5:1 r:1 D6:1 C6:1 A5:1 | B5:1 r:1 G5:1 r:1 D5:2 r:2 | F5:1 A5:1 C6:1 F6:2 C6:1 A5:2 |"
                  "G5:1 A5:1 B5:1 D6:1 F6:2 r:2")

    def section(start, chords, stroke, bass, strength, riff, riff_strength, beat):
        for i, bar in enumerate(chords):
            at = (start + i) * 8
            accompany(s, at, bar, stroke, bass[i % len(bass)], strength)
            arpeggio(s, MARIMBA, at, bar, riff[i % len(riff)], riff_strength)
            for pitch, pattern, loud in beat:
                s.drums(at, pattern, pitch, loud)

    offbeat = "..D...DU"
    bounce, push = ["r.or.or.", "r.or.ofr"], ["r.ror.ro"]
    riff = ["02132132", "02132413"]
    kick, clap = (36, "x...x...x...x...", 88), (39, "....x.......x...", 54)
    hat, tambourine = (42, "..x...x...x...xo", 44), (54, "o.x.o.x.o.x.o.x.", 36)
    drum, high = (64, "x..o....x.o.....", 50), (63, "......x.....x.xo", 48)
    section(0, verse, offbeat, bounce, 70, riff, 64, [kick, hat, drum])
    section(8, verse, offbeat, bounce, 72, riff, 66, [kick, hat, drum, high, clap])
    section(16, chase, "D.DUD.DU", push, 66, ["0.2.3.2."], 62, [kick, tambourine, clap, drum])
    section(24, sneak, ".......U", ["r..r....", "r..r..f."], 62, ["0..1..2."], 66, [(36, "x.....o.x.......", 66), (76, "..o...x...o...x.", 36), drum, high])
    section(32, verse, "..DU..DU", bounce, 74, riff, 66, [kick, hat, tambourine, drum, high, clap])

    s.melody(LEAD, 0, tune, 88)
    s.melody(LEAD, 64, second, 90)
    s.melody(PLUCKED, 64, second, 74, shift=-12)
    s.melody(LEAD, 128, chase_tune, 92)
    s.melody(CLARINET, 128, chase_low, 72)
    s.melody(PLUCKED, 192, sneak_tune, 96)
    s.melody(CLARINET, 192 + 32, "r:8 | r:8 | A4:4 C5:4 | B4:4 D5:2 F5:2", 70)
    s.melody(LEAD, 256, second, 92)
    s.melody(GLOCKENSPIEL, 256, second, 78)
    s.melody(CLARINET, 256, "E5:8 | C5:8 | D5:8 | C5:8 | E5:8 | C5:8 | F5:4 A4:4 | B4:6 r:2", 60)
    for bar, fill in ((7, "........o.xox.xx"), (15, "........x.xxx.xx"), (31, "x.x.x.x.xxxxxxxx"), (39, "........x.xxx.xx")):
        s.drums(bar * 8, fill, 63, 50)
    return s, 468000, 320


def render(name, score, beat_microseconds, eighths, gain_db):
    """Plays the piece three times and keeps the second, so that what still rings at its end is also heard at its start."""
    score.write(f"{name}.mid", beat_microseconds, eighths, 3)
    # Whole blocks of 64 frames, in which the synthesiser counts: each time sounds the same.
    frames, rest = divmod(eighths * beat_microseconds * RATE, 2_000_000)
    if rest or frames % 64:
        raise ValueError("The piece does not end between two blocks.")
    lead = 1440
    with tempfile.TemporaryDirectory() as folder:
        played, cut, loop = (f"{folder}/{part}.wav" for part in ("played", "cut", "loop"))
        subprocess.run(["fluidsynth", "-niq", "-r", str(RATE), "-g", "0.5", "-O", "float", "-T", "wav", "-F", played,
                        "-o", "synth.chorus.active=0", "-o", "synth.reverb.room-size=0.55", "-o", "synth.reverb.level=0.7",
                        SOUND_FONT, f"{name}.mid"], check=True, stdout=subprocess.DEVNULL)
        subprocess.run(["sox", played, "-b", "16", cut, "highpass", "40", "gain", str(gain_db),
                        "trim", f"{frames - lead}s", f"{frames + lead}s"], check=True)
        with wave.open(cut) as file:
            samples = array.array("h", file.readframes(frames + lead))
        before, samples = samples[:2 * lead], samples[2 * lead:]
        # The last moment turns into the one before the start.
        for i in range(2 * lead):
            share, at = (i // 2 + 1) / lead, len(samples) - 2 * lead + i
            samples[at] = round(samples[at] * (1 - share) + before[i] * share)
        with wave.open(loop, "wb") as file:
            file.setparams((2, 2, RATE, 0, "NONE", ""))
            file.writeframes(samples.tobytes())
        subprocess.run(["oggenc", "-Q", "-q", "3", "--serial", "1", "-o", f"../{name}.ogg", loop], check=True)


for name, make, gain_db in (("Menu", menu, 8.5), ("Match", match, 6.5)):
    if len(sys.argv) < 2 or name in sys.argv[1:]:
        render(name, *make(), gain_db)
