/*
 * Turns one button config into widgets and clicks. Assigning Config swaps the click delegate and
 * runs Refresh, which fills the widgets and arms nextTick if seconds remain. OnUpdate then counts
 * RemainingSeconds down in the config itself, so a later Refresh goes on from the value reached.
 * Clicked leaves the closing to the menu manager, which it tells over the bus.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>Shows a <see cref="ContextMenuButtonConfig"/> in a menu, and does what it says.</summary>
public class ContextMenuButton : ViewModelBehavior
{
    public Image? Icon;
    public SceneObject? InfoTextBase;
    public Text? InfoText;
    public ProgressBar? ProgressBar;
    public LevelLock? RequiredLevel;

    /// <summary>Seconds until the countdown goes on; none without one.</summary>
    private float? nextTick;

    public event ContextMenuButtonClicked? OnClicked;

    public ContextMenuButtonConfig? Config
    {
        get;
        set
        {
            // Here field still holds the old config, so its delegate is taken off while other
            // subscribers to OnClicked stay.
            OnClicked -= field?.ClickDelegate;
            field = value;
            OnClicked += value?.ClickDelegate;
            Refresh();
        }
    }

    /// <summary>The key that it stands on.</summary>
    public IconButton Button => field ??= Object.Find<IconButton>()!;

    [Operation]
    public void Clicked()
    {
        // Held in a local, so that a delegate which assigns another config doesn't change whether
        // the menu closes. The delegate runs between the two messages.
        if (Config is not { } config) return;
        if (config.CloseOnClick) Bus.Publish(new PrepareHideContextMenuMessage(this));
        if (Button.Interactable) OnClicked?.Invoke(this);
        else config.ClickWhileDisabledDelegate?.Invoke(this);
        if (config.CloseOnClick) Bus.Publish(new HideContextMenuMessage(this));
    }

    protected virtual void Refresh()
    {
        Object.ActiveSelf = Config is not null;
        if (Config is not { } config) return;
        Object.Name = config.Icon ?? nameof(ContextMenuButton);
        Button.Style = config.Color switch
        {
            ContextMenuButtonColor.Orange => Theme.Tones.Cream,
            ContextMenuButtonColor.Pink => Theme.Tones.Purple,
            _ => Theme.Tones.Blue,
        };
        Button.News = config.NewItemsCount > 0 ? config.NewItemsCount.ToString(CultureInfo.CurrentCulture) : null;
        Icon?.ShowIcon(config.Icon);
        Icon?.On = Button.Style;
        SetEnabled(config.Enabled);
        RequiredLevel?.Object.ActiveSelf = config.RequiredLevel > 0;
        RequiredLevel?.Label = config.RequiredLevel.ToString(CultureInfo.CurrentCulture);

        var counts = config.RemainingSeconds >= 0;
        InfoTextBase?.ActiveSelf = counts || config.MaxAmount > 0 || !string.IsNullOrEmpty(config.Label);
        InfoText?.Content = config.MaxAmount > 0
            ? $"{StringUtils.FormatNumber(config.CurrentAmount)}/{StringUtils.FormatNumber(config.MaxAmount)}" : config.Label ?? "";
        ProgressBar?.Object.ActiveSelf = config.MaxAmount > 0;
        ProgressBar?.UpdateCurrentAndMaxAmount(config.CurrentAmount, config.MaxAmount);
        // Comes after the amount lines because it overwrites their text and bar: with MaxAmount 60
        // and 45 seconds left, the bar stands at 15.
        if (counts) ShowTime(config);
        nextTick = config.RemainingSeconds > 0 ? 1 : null;
    }

    protected override void OnUpdate(float seconds)
    {
        // Without a countdown nextTick is null and the comparison false. A long frame is caught
        // up: 2.5 seconds take 1 to -1.5, and two ticks bring it to 0.5.
        for (nextTick -= seconds; nextTick <= 0 && Config is { } config; nextTick++)
        {
            config.RemainingSeconds--;
            if (config.UpdateEnabled) SetEnabled(config.RemainingSeconds < 1);
            // The count itself runs on below 0; the flag only keeps text and bar as they were at
            // 0.
            if (!config.RemainingSecondsNoneNegative || config.RemainingSeconds >= 0) ShowTime(config);
        }
    }

    private void ShowTime(ContextMenuButtonConfig config)
    {
        InfoText?.Content = DateUtils.timeSpanString(config.RemainingSeconds);
        ProgressBar?.CurrentAmount = config.MaxAmount - config.RemainingSeconds;
    }

    private void SetEnabled(bool enabled)
    {
        Button.Interactable = enabled;
        Icon?.Alpha = enabled ? 1 : 0.5f;
    }
}
