"""Notes as text, chords as a ukulele holds them, and a writer of MIDI files."""
import random
import struct

TICKS = 480  # a beat
NOTES = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}

# Four strings tuned G4 C4 E4 A4, and the root for the bass.
CHORDS = {
    "F": ("2010", "F"), "Am": ("2000", "A"), "Bb": ("3211", "Bb"), "C7": ("0001", "C"), "C": ("0003", "C"), "Dm": ("2210", "D"),
    "Gm7": ("0211", "G"), "Bbm6": ("0111", "Bb"), "D7": ("2020", "D"), "C7sus": ("0011", "C"), "G": ("0232", "G"), "Em": ("0432", "E"),
    "Dm7": ("2213", "D"), "E7": ("1202", "E"), "F7": ("2310", "F"), "G7": ("0212", "G"),
}


def number(name):
    """C4 is 60; # and b raise and lower."""
    return NOTES[name[0]] + 12 * (int(name[-1]) + 1) + name.count("#") - name[1:].count("b")


def strings(chord):
    return [open_string + int(fret) for open_string, fret in zip((67, 60, 64, 69), CHORDS[chord][0])]


def root(chord, lowest=41):
    """The chord's root in the octave that begins at the lowest note."""
    note = number(CHORDS[chord][1] + "0")
    return lowest + (note - lowest) % 12


def bars(text):
    """Chords of bars parted by |; a bar with two chords gives each a half."""
    return [bar.split() for bar in text.split("|")]


class Score:
    """Notes in eighths from the start, for instruments that each have a channel."""

    def __init__(self, swing=0.5, seed=1):
        self.swing, self.dice, self.tracks = swing, random.Random(seed), {}

    def instrument(self, channel, program, volume, pan, reverb=40):
        self.tracks[channel] = (program, volume, pan, reverb, [])
        return channel

    def note(self, channel, at, length, pitch, strength, late=0):
        """A late note comes that many ticks after its place."""
        start = self.tick(at) + late
        strength = max(1, min(127, round(strength + self.dice.uniform(-5, 5))))
        self.tracks[channel][4].append((start, max(start + 30, self.tick(at + length) - 12), pitch, strength))

    def tick(self, at):
        """With swing, the second eighth of each beat comes late."""
        beat, part = divmod(at, 2)
        part = part * self.swing if part <= 1 else self.swing + (part - 1) * (1 - self.swing)
        return round((beat + part) * TICKS)

    def melody(self, channel, at, text, strength=92, shift=0):
        """Bars parted by |, notes as C5:2 (in eighths), rests as r:2. The first of a bar is a little stronger."""
        for bar in text.split("|"):
            start = at
            for item in bar.split():
                name, length = item.split(":")
                if name != "r":
                    accent = 6 if at == start else 0 if (at - start) % 2 == 0 else -5
                    self.note(channel, at, float(length) * 0.95, number(name) + shift, strength + accent)
                at += float(length)
            if at - start != 8:
                raise ValueError(f"A bar has {at - start} eighths: {bar}")
        return at

    def drums(self, at, pattern, pitch, strength):
        """A character for each sixteenth of a bar: x is a hit, o a soft one."""
        for i, hit in enumerate(pattern.replace(" ", "")):
            if hit in "xo":
                self.note(9, at + i / 2, 0.4, pitch, strength * (1 if hit == "x" else 0.62))

    def write(self, name, beat_microseconds, eighths, times):
        """The piece several times in a row, so that a loop can be cut from the middle."""
        chunks = [track([(0, b"\xff\x51\x03" + beat_microseconds.to_bytes(3, "big"))])]
        for channel, (program, volume, pan, reverb, notes) in self.tracks.items():
            events = [(0, bytes((0xC0 | channel, program)))] if channel != 9 else []
            events += [(0, bytes((0xB0 | channel, control, value)))
                       for control, value in ((7, volume), (10, pan), (91, reverb), (93, 0))]
            for time in range(times):
                shift = time * eighths * TICKS // 2
                for start, end, pitch, strength in notes:
                    events.append((start + shift, bytes((0x90 | channel, pitch, strength))))
                    events.append((end + shift, bytes((0x80 | channel, pitch, 0))))
            chunks.append(track(events))
        with open(name, "wb") as file:
            file.write(b"MThd" + struct.pack(">IHHH", 6, 1, len(chunks), TICKS) + b"".join(chunks))


def track(events):
    """Ends of notes come before beginnings at the same time."""
    data, now = b"", 0
    for at, event in sorted(events, key=lambda e: (e[0], e[1][0] & 0xF0 == 0x90, e[1])):
        wait, now = at - now, at
        size = bytes((wait & 0x7F,))
        while wait := wait >> 7:
            size = bytes((wait & 0x7F | 0x80,)) + size
        data += size + event
    data += b"\x00\xff\x2f\x00"
    return b"MTrk" + struct.pack(">I", len(data)) + data
