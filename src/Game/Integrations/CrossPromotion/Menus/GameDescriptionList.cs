namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>The publisher's games for this device. One without a package can't be installed, and doesn't count.</summary>
public sealed class GameDescriptionList : JSONDataList<GameDescription>
{
    private IEnumerable<GameDescription> Installable => Items.Where(static game => game.Identifier != "");

    /// <summary>The address of a picture of what a game pays its rewards in. It stands with that game itself.</summary>
    public string CurrencyIconOf(int game) => Installable.FirstOrDefault(entry => entry.Id == game)?.CrosspromotionCurrency ?? "";

    /// <summary>What one of the games can tell of the others.</summary>
    public IEnumerable<GameDescription> ListFor(int game, CrossPromotionMenuMode mode) => Installable.Where(entry =>
        entry.Id != game && (mode != CrossPromotionMenuMode.PromoMenu || entry.PaysReward));
}
