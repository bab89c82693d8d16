using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>How much the player has of something. When it gets more, it hops and counts.</summary>
public sealed class AmountPlate : Balance
{
    private const float CountTime = 0.5f;

    private long? shown;
    private long goal;
    private Tween? counting;

    /// <summary>What flies to it lands on its icon. From the middle of the canvas.</summary>
    public Vector2 DropLocation => WorldGUIUtils.Element2UIPosition(this, new(24, Height / 2));

    public void Show(long amount)
    {
        if (shown is not null && amount == goal)
        {
            // After a change of language it is written in another way.
            if (shown == amount) Write(amount);
            return;
        }
        goal = amount;
        counting?.Cancel();
        if (shown is not { } before || amount < before)
        {
            Write(amount);
            return;
        }
        Hop();
        counting = World.System<Tweens>().Start(this, CountTime, share =>
        {
            // Small sums take fewer steps than there are frames.
            var now = before + (long)((amount - before) * (double)share);
            if (now != shown) Write(now);
        });
    }

    private void Write(long amount)
    {
        shown = amount;
        Amount = StringUtils.FormatNumber(amount);
    }
}
