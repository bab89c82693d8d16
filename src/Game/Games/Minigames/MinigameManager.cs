/*
 * Picks a random little game that the current park has room for, starts it and remembers it, so
 * that the next pick can avoid it and shutting down the service can clean it up.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Games.Minigames.Balloon;
using Halvorn.Fennic.Games.Minigames.CatchAnimals;
using Halvorn.Fennic.Games.Minigames.HuntCrows;

namespace Halvorn.Fennic.Games.Minigames;

/// <inheritdoc cref="IMinigameManager"/>
public class MinigameManager(IMessageBus messageBus) : InitializableService(messageBus), IMinigameManager
{
    /// <summary>
    /// A position in Minigames, not a MinigameType value; -1 matches no entry, so the first pick is
    /// wholly random.
    /// </summary>
    private int lastRandomIndex = -1;
    private IMinigame? currentGame;

    public static IReadOnlyList<MinigameBuilder> Minigames { get; } =
    [
        ServiceLocator.BuildInstance<HuntCrowsGame>,
        ServiceLocator.BuildInstance<BalloonGame>,
        ServiceLocator.BuildInstance<CatchAnimalsGame>,
    ];

    /// <summary>Two visits in a row have different games, unless the park has room for one only.</summary>
    public virtual IMinigame? StartRandomMinigame(IMinigameHost host)
    {
        // False sorts before true, so the last game is tried only after the others: after index 1,
        // 0 and 2 come in random order, then 1.
        var order = Enumerable.Range(0, Minigames.Count).OrderBy(index => index == lastRandomIndex).ThenBy(static _ => Dice.Shared.Next());
        foreach (var index in order)
        {
            // This instance only answers the question; the game that runs is built separately
            // below.
            if (!Minigames[index]().ValidateConditions()) continue;
            lastRandomIndex = index;
            currentGame = Minigames[index]();
            currentGame.Start(host);
            return currentGame;
        }
        return null;
    }

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf()
    {
        currentGame?.Cleanup();
        currentGame = null;
    }
}
