namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>
/// Runs the shell game. In each of its first three cycles the player may open one shell; the last one is for the offers that are left.
/// </summary>
public interface IShellgameManager
{
    /// <summary>None before the first and after the last of its days.</summary>
    ShellgameConfig? ActiveShellgame { get; }

    ShellgameUserData? ShellgameUserData { get; }

    /// <summary>Of the active game.</summary>
    OpenedShell? LastOpenedShell { get; set; }

    /// <summary>The shell whose contents the window shows.</summary>
    Shell? SelectedShell { get; set; }

    /// <summary>The reward has flown to its place.</summary>
    bool RewardEffectPlayed { get; set; }

    /// <summary>Seconds until the next shell can be opened.</summary>
    long Cooldown { get; }

    bool OnCooldown { get; }
    bool ShellOpenedThisCycle { get; }

    /// <summary>In seconds, as all times here; 0 without an active game.</summary>
    long TimeSinceLastCycleStarted { get; }

    long TimeUntilNextCycle { get; }

    /// <summary>Below 0 when it has begun.</summary>
    long TimeUntilLastCycle { get; }

    void OpenShellgameWindow();

    /// <returns>False if it is too late for that. The player has been told.</returns>
    bool OpenShell(Shell shell);

    List<OpenedShell> GetOpenedShellsForActiveShellgame();

    List<BoughtOffer> GetBoughtOffersForActiveShellgame();

    bool ShellHasBeenOpened(int shellId);

    bool OfferHasBeenBought(int shellId);

    /// <summary>Asks the player first.</summary>
    void BuyOffer(Shell shell, bool discounted);
}
