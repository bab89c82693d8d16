using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Boosters.CardGame;

/// <summary>A pack whose cards are laid on the table.</summary>
/// <param name="waitForValidation">The server may still have to say what they are.</param>
public sealed class BoosterGameWindowAction(IBooster booster, bool waitForValidation) : BaseWindowAction
{
    public IBooster Booster => booster;
    public bool WaitForValidation => waitForValidation;
}
