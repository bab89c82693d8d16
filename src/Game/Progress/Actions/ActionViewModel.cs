using Halvorn.Core.DataBinding;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>The cell of one reward, as in "windows/parts/reward". <see cref="ActionLists.ShowRewards"/> fills a list of them.</summary>
public class ActionViewModel : Component, IViewModel
{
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
