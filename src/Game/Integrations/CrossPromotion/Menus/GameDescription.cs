using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>One of the publisher's games, as his mobile site lists it.</summary>
public sealed class GameDescription : JSONData
{
    public int Id { get; set; }
    public string Header { get; set; } = "";
    public string Text { get; set; } = "";

    /// <summary>The first one stands on the card.</summary>
    public List<ImageDescription> Images { get; set; } = [];

    /// <summary>Where the game can be had.</summary>
    public string LinkUrl { get; set; } = "";

    /// <summary>The name of its package.</summary>
    public string Identifier { get; set; } = "";

    public bool CrosspromotionActive { get; set; }
    public int CrosspromotionReward { get; set; }

    /// <summary>The address of a picture. That of this very game shows what all rewards are paid in.</summary>
    public string CrosspromotionCurrency { get; set; } = "";

    public string DescriptionEngine { get; set; } = "";

    /// <summary>Whoever installs it gets something for it.</summary>
    [JsonIgnore]
    public bool PaysReward => CrosspromotionActive && CrosspromotionReward > 0;
}
