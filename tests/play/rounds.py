#!/usr/bin/env python3
"""Somebody who has finished all stories visits every place and every chapter, round after round; fails when the game holds more and more memory:
rounds.py GAME FOLDER ROUNDS"""
import json
import pathlib
import shutil
import subprocess
import sys

HERE = pathlib.Path(__file__).resolve().parent
WORLD = HERE.parent.parent / "assets/WorldDefinition"
SPARE = 8  # MB; what a single round holds differs by more

BEGIN = """wait English
tap English
wait nextButton
wait gone SplashCanvas
tap nextButton
wait PromptButton
wait gone LoadingCanvas
hold key F1 0.1
drag 900,200 900,1000 0.4
step 0.5
tap "Give me everything"
step 2
quit
"""
CITY = """wait OlvaneHudCanvas
wait gone LoadingCanvas
step 1
tap every GoOnButton
step 1
wait QuizButton
"""
CHAPTER = """tap SpireButton
wait ContentNavigation
step 0.5
tap ContentNavigation/SpireButton
wait gone LoadingCanvas
step 1
{swipes}tap {story}
wait {chapter}
step 0.3
tap {chapter}
wait touchArea
wait gone LoadingCanvas
step 1
tap touchArea
wait pauseButton
step 3
hold key Space 0.2
wait pauseButton
tap pauseButton
step 0.5
tap Exit
"""


def read(path):
    return json.loads(path.read_text(encoding="utf-8-sig"))


def stories():
    for story in read(WORLD / "VUVList.json")["Items"][1:]:  # the first one is for practice
        yield story, [chapter["sceneName"] for chapter in read(WORLD / f"VUV/{story}_Config.json")["chapters"]]


def finish_all(file):
    """Opens all chapters, and the House of Lights."""
    player = read(file)
    never = "01/01/0001 00:00:00"
    player["Profile"]["VUVData"]["BPMs"] = [{"key": story, "value": {
        "Version": "1", "Id": story, "PlayedCount": "1", "ReceivedReward": "False", "Chapters": [{"key": chapter, "value": {
            "Id": chapter, "PlayedCount": "1", "CompletedCount": "1", "PlaythroughState": {
                "Objective": [], "OrbsCollected": [{"key": f"orb_{i}", "value": "False"} for i in (1, 2, 3)], "MissionComplete": "True",
                "SessionStartTime": never, "SessionEndTime": never}}} for chapter in chapters]}} for story, chapters in stories()]
    player["Profile"]["QuestData"]["CanPlayDezod"] = "True"
    file.write_text(json.dumps(player), encoding="utf-8-sig")


def one_round():
    for place in sorted((HERE / "places").glob("*.play")):
        yield f"play {place}\n" + CITY
    for number, (story, chapters) in enumerate(stories()):
        for chapter in chapters:
            yield CHAPTER.format(story=story, chapter=chapter, swipes="drag 1300,500 1000,500 0.2\nstep 1\n" * number) + CITY


def main(game, folder, rounds):
    folder = pathlib.Path(folder)
    shutil.rmtree(folder, ignore_errors=True)
    folder.mkdir(parents=True)

    def play(name, text):
        script = folder / f"{name}.play"
        script.write_text(text)
        run = subprocess.Popen([game, "--seed", "5", "--tutorial", "off", "--developer", "on", "--data", folder / "data", "--pictures",
                                folder / "pictures", "--script", script], stdout=subprocess.PIPE, stderr=subprocess.STDOUT, text=True)
        held = []
        for line in run.stdout:
            if line.endswith(" MB\n"):
                held.append(int(line.split()[0]))
                print(f"round {len(held)}: {held[-1]} MB", flush=True)
            elif "Analytics" not in line:
                print(line, end="")
        if run.wait():
            sys.exit(1)
        return held

    play("begin", BEGIN)
    finish_all(folder / "data/-1.json")
    held = play("rounds", f"hurry\nplay {HERE}/parts/come-back.play\n{CITY}" + ("".join(one_round()) + "memory\n") * int(rounds) + "quit\n")
    half = max(1, len(held) // 2)
    if min(held[-half:]) > min(held[:half]) + SPARE:
        sys.exit("Each round leaves something behind: heaptrack tells what.")


main(*sys.argv[1:])
