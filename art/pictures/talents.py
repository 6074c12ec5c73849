#!/usr/bin/env python3
"""What one can become better at, each under the name of its talent."""
from scenery import firebug
from sheet import C, Sheet, icon

SIZE = 192  # drawn on 128: on the board they are seen from near by


def rope_ride():
    """A handle on a rope that leads down."""
    return (f'<path d="M6,24 L122,62" stroke="{C["rockD"]}" stroke-width="9" stroke-linecap="round"/><circle cx="70" cy="46" r="15" fill="{C["gold"]}"/><circle cx="70" cy="46" r="6" fill="{C["goldD"]}"/>'
            f'<path d="M70,56 V88" stroke="#9AA3B0" stroke-width="9"/><rect x="38" y="84" width="64" height="17" rx="8" fill="{C["coral"]}"/><rect x="38" y="93" width="64" height="8" rx="4" fill="{C["coralD"]}"/>'
            f'<path d="M8,58 h26 M2,78 h24 M12,98 h16" stroke="{C["teal"]}" stroke-width="8" stroke-linecap="round"/>')


def satchel():
    """Firebugs come out of it."""
    return (f'<path d="M38,66 q26,-34 52,0" fill="none" stroke="{C["rockD"]}" stroke-width="9"/><rect x="20" y="64" width="88" height="54" rx="16" fill="#9A6B43"/>'
            f'<path d="M20,80 a16,16 0 0 1 16,-16 h56 a16,16 0 0 1 16,16 q-44,30 -88,0 z" fill="#B98252"/><rect x="54" y="84" width="20" height="18" rx="5" fill="{C["gold"]}"/>'
            + firebug(34, 32, .55) + firebug(92, 30, .6))


def returning():
    """A hand, and the firebug that comes back to it."""
    return f'<path d="M104,74 q18,-46 -36,-50" fill="none" stroke="{C["teal"]}" stroke-width="8" stroke-dasharray="3 15" stroke-linecap="round"/>' + firebug(58, 34, .75) + icon('palm-up-hand', 62, 88, 84)


def quick_feet():
    return icon('running-shoe', 74, 68, 96) + f'<path d="M4,52 h26 M0,74 h22 M8,96 h18" stroke="{C["teal"]}" stroke-width="8" stroke-linecap="round"/>'


def clear_head():
    mark = f'<path d="M50,48 q2,-17 17,-17 q17,0 17,15 q0,10 -10,15 q-7,4 -7,12" fill="none" stroke="{C["plum"]}" stroke-width="11" stroke-linecap="round"/><circle cx="67" cy="89" r="7" fill="{C["plum"]}"/>'
    return icon('thought-balloon', 64, 62, 124) + mark


talents = Sheet('Textures/UI/Talents')
for name, drawn in {
    'Speedy': quick_feet(), 'QuickClimber': icon('ladder', 64, 64, 116), 'ZippyZipliner': rope_ride(), 'FirebugCollector': satchel(), 'LuckySave': returning(),
    'FirebugFavourite': firebug(36, 40, .8) + firebug(92, 44, .8) + firebug(64, 92, .95), 'ExpertDefusal': icon('alarm-clock', 64, 64, 112),
    'BundleBonus': icon('wrapped-gift', 64, 64, 112), 'SpecialShopper': icon('shopping-bags', 64, 64, 112), 'QuickQuizzer': clear_head(),
}.items():
    talents.add(name, SIZE, SIZE, f'<g transform="scale({SIZE / 128})">{drawn}</g>')
# A sign for buttons: to begin anew.
talents.add('again', 96, 96, '<path d="M74,36 a30,30 0 1 0 4,18" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round"/><path d="M84,14 V44 H54 z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>')
talents.write()
