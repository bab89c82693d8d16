using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>A picture of a game on the mobile site. Only its address is of use here.</summary>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed class ImageDescription
{
    public string AppId { get; set; } = "";
    public string Subdomain { get; set; } = "";
    public string Lang { get; set; } = "";
    public string Orientation { get; set; } = "";
    public string Filename { get; set; } = "";
    public string LinkImg { get; set; } = "";
}
