/*
 * Fills a popup's icon, figure, subtitle, value list, price list and toggle from its data.
 * ProcessData writes content and visibility together for the optional parts, whether or not the
 * data has them, so a view that is filled again doesn't go on showing a part that the new data
 * lacks. Prices pass through Arrange first, where a subclass can change their order.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Ui.Kit.Entities;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>The popup with icon, title, text and buttons that most features use.</summary>
public class StandardNotification : AbstractNotification<StandardNotificationData>
{
    public Image Icon = null!;

    /// <summary>Popups with a layout of their own may have no place for a figure.</summary>
    public UIGameEntityView? AvatarView;

    public Text SubTitle = null!;
    public ListConfig ValueList = null!, PriceList = null!;
    public CheckBox Toggle = null!;

    protected override void ProcessData(StandardNotificationData data)
    {
        Icon.ShowIcon(data.Icon);
        AvatarView?.Object.ActiveSelf = data.Avatar is not null;
        // Without an AvatarView the right side isn't evaluated, so no figure is created.
        AvatarView?.GameEntity = data.Avatar is null ? null : AvatarFigures.Create(data.Avatar);
        SubTitle.Content = data.SubTitle ?? "";
        // Null has become "" above, so a missing and an empty subtitle both hide the line.
        SubTitle.Object.ActiveSelf = SubTitle.Content != "";
        ValueList.Object.ActiveSelf = data.AdditionalData.Count > 0;
        ValueList.Show<PopupDisplayData, PopupDisplayViewModel>(data.AdditionalData, static (row, value) => row.Data = value);
        PriceList.Object.ActiveSelf = data.Prices.Count > 0;
        PriceList.Show<IBasePrice, PriceDisplayConfig>(Arrange(data.Prices), (view, price) =>
        {
            view.CheckForSufficentBalance = data.CheckForSufficientBalance;
            view.Price = price;
        });
        // Only null hides the toggle; an empty title leaves it visible without words.
        Toggle.Object.ActiveSelf = data.ToggleTitle is not null;
        Toggle.Label = data.ToggleTitle ?? "";
        Toggle.Set(data.ToggleValue);
    }

    /// <summary>The prices from left to right.</summary>
    protected virtual IReadOnlyList<IBasePrice> Arrange(IReadOnlyList<IBasePrice> prices) => prices;
}
