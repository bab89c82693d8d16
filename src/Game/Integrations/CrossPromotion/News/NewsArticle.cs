using Halvorn.Fennic.Integrations.CrossPromotion.Menus;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>An article of the publisher's mobile site.</summary>
public sealed class NewsArticle : JSONData
{
    public string Date { get; set; } = "";

    /// <summary>The address of its picture.</summary>
    public string Icon { get; set; } = "";

    public string Title { get; set; } = "";
    public string Teaser { get; set; } = "";
    public string Html { get; set; } = "";
}
