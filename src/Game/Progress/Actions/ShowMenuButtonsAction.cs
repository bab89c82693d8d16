/*
 * Asks for the menu buttons by a message, without touching the interface itself.
 */
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Unfolds the menu.</summary>
public class ShowMenuButtonsAction : VOAction
{
    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        Bus.Publish(new ToggleMenuButtonsMessage(this, show: true));
}
