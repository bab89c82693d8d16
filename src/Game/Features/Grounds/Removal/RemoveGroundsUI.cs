/*
 * Opens on a ToggleRemoveGroundsUIMessage, starts the choosing and shows how many tiles are
 * chosen. It keeps no selection of its own, but asks the current input mode for it in each late
 * update while visible. When neither of the two removal modes is current any more, it hides
 * itself.
 */
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Features.Grounds.Removal;

/// <summary>Is there while the player chooses tiles to take up. It counts them, and goes however the choosing ends.</summary>
public sealed class RemoveGroundsUI : ToolPanel
{
    private IInputManager input = null!;
    /// <summary>
    /// No count is -1, so even a first count of 0 is written.
    /// </summary>
    private int counted = -1;

    public Text Count = null!;

    /// <summary>
    /// Null means that the choosing is over, or never began.
    /// </summary>
    private TileSelection? Selection => input.GetCurrentInputMode() switch
    {
        RemoveGroundsInputMode clicking => clicking.ToRemove,
        RemoveGroundDragInputMode sweeping => sweeping.ToRemove,
        _ => null,
    };

    [Operation]
    public void CommitRemoval() => Stop(InputModeStop.Commit);

    [Operation]
    public void CancelRemoval() => Stop(InputModeStop.Cancel);

    protected override void Init()
    {
        base.Init();
        input = Services.GetService<IInputManager>();
        ListenTo<ToggleRemoveGroundsUIMessage>(message =>
        {
            if (!message.Show) CancelRemoval();
            else
            {
                // Goes first, because a visible panel without a selection hides itself at the next
                // late update.
                input.StartInputMode(new RemoveGroundsInputMode(Bus));
                ToggleVisible(true);
            }
        });
    }

    /// <summary>Late, so that nobody else takes the same key for his own once the choosing is over.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (!Visible) return;

        // While something is in front on the canvas, Escape is left to that.
        if (World.System<InputState>().Pressed(Key.Escape) && World.System<CanvasStage>().Front is null) CancelRemoval();
        else if (Selection is not { Tiles.Count: var count }) ToggleVisible(false);
        else if (count != counted) Count.Content = Loca.Get("input_multiple_object_amount", "amount", $"{counted = count}");
    }

    private void Stop(InputModeStop stop)
    {
        // Another input mode that has taken over meanwhile must not be stopped from here.
        if (Selection is not null) input.StopInputMode(stop);
        ToggleVisible(false);
    }
}
