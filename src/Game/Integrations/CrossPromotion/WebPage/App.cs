using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>One game of the publisher's catalogue.</summary>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed class App
{
    public int Id { get; set; }

    /// <summary>It is to be made known in other games.</summary>
    public bool CrosspromotionActive { get; set; }

    /// <summary>What the page promises whoever installs it.</summary>
    public int CrosspromotionReward { get; set; }

    public string CrosspromotionCurrency { get; set; } = "";
    public bool CrosspromotionPinned { get; set; }
    public string DescriptionEngine { get; set; } = "";
    public string Header { get; set; } = "";
    public string Text { get; set; } = "";

    /// <summary>Where it can be had.</summary>
    public string LinkUrl { get; set; } = "";

    /// <summary>The name of its package.</summary>
    public string Identifier { get; set; } = "";

    /// <summary>1 if it is.</summary>
    public int IsInstalled { get; set; }

    public bool IsNew { get; set; }

    /// <summary>How often the page has listed it on this device.</summary>
    [JsonProperty("seenCount")]
    public int SeenCount { get; set; }

    public List<AppImage> Images { get; set; } = [];
}
