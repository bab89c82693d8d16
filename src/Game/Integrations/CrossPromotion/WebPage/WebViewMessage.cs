using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>What the page says to the game. What it leaves open is empty.</summary>
[JsonObject(NamingStrategyType = typeof(CamelCaseNamingStrategy), ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class WebViewMessage
{
    /// <summary>The name of a <see cref="CrossPromotionAction"/>.</summary>
    public string Action { get; set; } = "";

    /// <summary>For people.</summary>
    public string Message { get; set; } = "";

    /// <summary>With percent escapes.</summary>
    public string Url { get; set; } = "";

    /// <summary>A line for the game's log.</summary>
    public string Log { get; set; } = "";

    public int TargetGameId { get; set; }

    /// <summary>The name of a <see cref="CrossPromotionPage"/>.</summary>
    public string Page { get; set; } = "";

    public string PackageName { get; set; } = "";

    /// <summary>An array of <see cref="App"/> with percent escapes, in Base64.</summary>
    public string PromotedPackages { get; set; } = "";
}
