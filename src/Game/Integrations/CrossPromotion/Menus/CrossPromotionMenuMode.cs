namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>Which games a menu lists.</summary>
public enum CrossPromotionMenuMode
{
    /// <summary>All of them.</summary>
    GamesMenu,

    /// <summary>Those that bring a reward and were not reported yet.</summary>
    PromoMenu,
}
