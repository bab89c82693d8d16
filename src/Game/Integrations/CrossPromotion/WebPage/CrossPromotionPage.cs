namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>The tabs of the page.</summary>
public enum CrossPromotionPage
{
    Crosspromo,
    Games,
    Mobilenews,
    Socialmedia,
}
