/*
 * Grants a new player enough experience for two levels at once, and checks level, balances, both
 * celebrations and what a restart finds.
 */
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Play;

public sealed class LevelTests : PlayTest
{
    private (int Level, long Xp, long Coins, long Diamonds) Player =>
        (game.Service<IUserLevelProvider>().Level!.Level, game.Service<IUserLevelProvider>().Level!.Xp,
            game.Service<IBalanceProvider>().GetBalance(Currency.Default), game.Service<IBalanceProvider>().GetBalance(Currency.Premium));

    [Fact]
    public void New_levels_bring_their_rewards_once()
    {
        game.Start();
        var before = Player;
        new GrantFreeXpCommand(200).Execute();
        var after = Player;
        Assert.Equal((3, 200), (after.Level, after.Xp));
        // Level 2 brings 58 coins and 2 diamonds, level 3 brings 69 and 2: together 127 and 4.
        Assert.Equal((before.Coins + 58 + 69, before.Diamonds + 4), (after.Coins, after.Diamonds));
        game.Until(() => game.Shows("Level 2!"), "the first new level is celebrated");
        game.Picture("level");
        game.Click("OK");
        game.Until(() => game.Shows("Level 3!"), "so is the second");

        game.Restart();
        // Loading must not pay the rewards a second time, so the balances are compared along with
        // the level.
        Assert.Equal(after, Player);
        Assert.Equal(3, (int)game.Stored("Experience")!["level"]!);
    }
}
