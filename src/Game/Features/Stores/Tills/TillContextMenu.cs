using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Stores.Tills;

/// <summary>The base of menus that say how full the till of their building is.</summary>
public abstract class TillContextMenu : BuildingContextMenu
{
    public PriceDisplayConfig? CurrentMoney;
    public Text? MaxMoney;

    protected void ShowTill(float money, int cap)
    {
        CurrentMoney?.CheckForSufficentBalance = false;
        CurrentMoney?.Price = new VOPrice(Takings.Whole(money), Currency.Default);
        MaxMoney?.Content = $"/ {StringUtils.FormatNumber(cap)}";
    }
}
