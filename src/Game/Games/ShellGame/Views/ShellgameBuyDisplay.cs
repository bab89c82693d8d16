/*
 * Assigns the shells of the running game to its slots by position and hides the slots whose offer
 * is already bought. Each purchase that is announced hides one more, and with the last of them the
 * window closes; otherwise it closes when the game ends.
 */
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Games.ShellGame.Views;

/// <summary>In the last cycle: the offers that nobody has bought yet, for their usual price.</summary>
public sealed class ShellgameBuyDisplay : ShellgameBaseDisplay
{
    public List<ShellgameOfferViewModel> ShellgameOfferViewModels { get; } = [];

    protected override void Init()
    {
        ListenTo<ShellgameOfferBoughtMessage>(message => OnBought(message.ShellId));
        foreach (var (number, offer) in ShellgameOfferViewModels.Index())
        {
            // Null for a slot beyond the last shell, which is then hidden.
            var shell = Game.ActiveShellgame?.Shells.ElementAtOrDefault(number);
            offer.Object.ActiveSelf = shell is not null && !Game.OfferHasBeenBought(shell.ShellId);
            if (offer.Object.ActiveSelf) offer.ShowShell(shell!);
        }
        base.Init();
    }

    protected override long GetTimerSeconds() => Game.ActiveShellgame?.EndDate.GetRemainingSeconds() ?? 0;

    private void OnBought(int shellId)
    {
        // A slot that was never filled has no shell and so matches no id.
        ShellgameOfferViewModels.Find(offer => offer.Shell?.ShellId == shellId)?.Object.ActiveSelf = false;
        if (!ShellgameOfferViewModels.Exists(static offer => offer.Object.ActiveSelf))
            Bus.Publish(new Navigate(this, typeof(ShellgameWindow), NavigateAction.Close));
    }
}
