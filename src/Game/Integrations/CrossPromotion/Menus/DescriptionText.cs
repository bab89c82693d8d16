using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>What stands over the games with a reward.</summary>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public sealed class DescriptionText
{
    public string CrosspromoWelcome { get; set; } = "";

    /// <summary>When there is no game to install.</summary>
    public string CrosspromoEmpty { get; set; } = "";
}
