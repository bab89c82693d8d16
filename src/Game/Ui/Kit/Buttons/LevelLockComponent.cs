/*
 * Refresh turns a level, a state and an optional price into icon, tone and label, leaving the
 * price out while the level is too low.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Ui.Kit.Buttons;

/// <summary>Says from which level on something can be had, and what it costs then.</summary>
public sealed class LevelLockComponent : LevelLock
{
    private readonly Tone closed;

    /// <summary>
    /// Refresh overwrites Style, so the initial tone is kept here for a return to Locked.
    /// </summary>
    public LevelLockComponent() => closed = Style;

    public void Refresh(int level, LevelLockState state, IBasePrice? price = null)
    {
        (Icon, Style) = state switch
        {
            LevelLockState.Locked => ("lock", closed),
            LevelLockState.Unlockable => ("key", Theme.Tones.Orange),
            _ => (null, Theme.Tones.Cream),
        };
        var from = state is LevelLockState.Unlocked ? "" : Loca.Get("level_lock_level", "level", StringUtils.FormatNumber(level));
        var cost = state is LevelLockState.Locked ? null : price;
        // When unlocked, the level text is empty and Trim removes the gap before the price.
        Label = cost is null ? from : $"{from}  <icon={cost.GetIcon()?.Name}> {StringUtils.FormatNumber(cost.Amount)}".Trim();
    }
}
