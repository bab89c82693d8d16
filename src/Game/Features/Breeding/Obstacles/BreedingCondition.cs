using Halvorn.Fennic.Ui.Kit.Buttons;

namespace Halvorn.Fennic.Features.Breeding.Obstacles;

/// <summary>One of the things that it takes to breed.</summary>
/// <param name="State">"Unlocked" when it is there, "Locked" when the player's level is too low for it.</param>
/// <param name="MinLevel">That level.</param>
public sealed record BreedingCondition(string Text, LevelLockState State, int MinLevel);
