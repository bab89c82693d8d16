using System.Collections;
using Halvorn.Core.DataBinding;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>The cell of one reward, as in "windows/parts/reward". <see cref="ActionLists.ShowRewards"/> fills a list of them.</summary>
public class ActionViewModel : Component, IViewModel
{
    private const float BetweenRewards = 0.2f, AfterRewards = 0.25f;

    public Image Icon = null!;
    public Image? SubIcon;
    public Text? Amount;
    public Text? Description;
    public RarityBorder? RarityBorder;

    /// <summary>Without one, the cell is hidden.</summary>
    public IVisualizableAction? Action
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>A routine in which the rewards fly to their places one by one, as before a popup closes.</summary>
    public static IEnumerator FlyOff(IEnumerable<ActionViewModel> cells, Action done)
    {
        foreach (var cell in cells.ToList())
            if (cell.Action?.PlayExecuteEffect(WorldGUIUtils.Element2UIPosition(cell.Icon)) == true)
                yield return Wait.Seconds(BetweenRewards);
        yield return Wait.Seconds(AfterRewards);
        done();
    }

    public void Refresh()
    {
        Object.ActiveSelf = Action is not null;
        if (Action is not { } action) return;
        Icon.ShowIcon(action.GetIconName(), action.GetIcon());
        Amount?.Content = action.GetAmountText();
        SubIcon?.Sprite = action.GetSubIcon();
        SubIcon?.Object.ActiveSelf = SubIcon.Sprite is not null;
        Description?.Content = action.GetDescription();
        RarityBorder?.Rarity = action.GetRarity();
    }
}
