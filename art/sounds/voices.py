"""What the guide says in the languages that art/voices doesn't speak yet.

Needs the Debian package espeak-ng.
"""
import io
import json
import subprocess

import numpy as np
import soundfile

from materials import hall
from tone import RATE, band

LINES = {  # clip below Audio/Tutorial/LANGUAGE: (file below assets/Texts/Main, text)
    "razuza_olvane_1_7": ("Map", "interface.VUV_SUMMARY.LIGHT_THE_SPIRE_TEXT"),
    "razuza_olvane_1_9": ("Map", "interface.DISTRICT.TAP_FIREBUGS"),
}
SPEAKERS = {"Welsh": "cy", "Serbian": "sr", "Albanian": "sq"}

VOICES = {f"Audio/Tutorial/{language}/{clip}": (language, *line) for language in SPEAKERS for clip, line in LINES.items()}


def speak(path, assets):
    language, file, text = VOICES[path]
    words = json.loads((assets / "Texts" / "Main" / f"{file}.json").read_text())[text][language]
    call = ["espeak-ng", "-v", SPEAKERS[language] + "+f2", "-s", "135", "-p", "55", "--stdout", words]
    sound, rate = soundfile.read(io.BytesIO(subprocess.run(call, check=True, capture_output=True).stdout))
    sound = np.interp(np.arange(0, len(sound), rate / RATE), np.arange(len(sound)), sound)
    return hall(band(sound, 130, 5000), 0.7, 0.12)
