using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The base of what shows over the park how much the player has. It can stand still while a gain is on its way.</summary>
public abstract class GainsWidget : ViewModelBehavior
{
    private readonly HashSet<object?> holding = [];

    protected override void Init()
    {
        base.Init();
        ListenTo<ChangeBalanceWidgetUpdateModeMessage>(message =>
        {
            if (message.IgnoreBalanceChanges) holding.Add(message.Sender);
            else holding.Remove(message.Sender);
            Refresh();
        });
        ListenTo<ParkSwitchedMessage>(_ =>
        {
            holding.Clear();
            Refresh();
        });
        Refresh();
    }

    /// <summary>Says what he has now.</summary>
    protected abstract void Show();

    protected void Refresh()
    {
        if (holding.Count == 0) Show();
    }
}
