using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>One thing that the premium account brings.</summary>
public sealed class PremiumAccountBonusViewModel : ViewModelBehavior, ITextToolTipProvider
{
    public Image Icon = null!, SubIcon = null!;

    /// <summary>Only its amount, or the whole of it.</summary>
    public Text? Percentage, Description;

    /// <summary>Marks what a lower tier doesn't have.</summary>
    public SceneObject? New;

    /// <summary>Says that it waits for more trust.</summary>
    public SceneObject? Waiting;

    public Text? Trust;

    /// <summary>Without one, it is hidden.</summary>
    public IPremiumAccountBonus? Bonus
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>The account's level that brings it, if that has still to be reached.</summary>
    public int? NeededLevel
    {
        get;
        set
        {
            field = value;
            Waiting?.ActiveSelf = value is not null;
            Trust?.Content = $"{value}";
        }
    }

    public string ToolTipTitle => NeededLevel is null ? "" : Loca.Get("pma_bonus_needed_level", "level", $"{NeededLevel}");
    public string ToolTipText => Bonus?.DisplayNameAndAmount ?? "";

    private void Refresh()
    {
        Object.ActiveSelf = Bonus is not null;
        if (Bonus is not { } bonus) return;
        Icon.ShowIcon(bonus.Icon);
        Percentage?.Content = bonus.DisplayAmount;
        Description?.Content = bonus.DisplayNameAndAmount;
        SubIcon.Sprite = ((bonus as DailyActionBonus)?.Action as IVisualizableAction)?.GetSubIcon();
        SubIcon.Object.ActiveSelf = SubIcon.Sprite is not null;
        New?.ActiveSelf = false;
        NeededLevel = null;
    }
}
