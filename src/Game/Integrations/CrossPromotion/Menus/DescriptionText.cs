namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>What stands over the games with a reward.</summary>
public sealed class DescriptionText : JSONData
{
    public string CrosspromoWelcome { get; set; } = "";

    /// <summary>When there is no game to install.</summary>
    public string CrosspromoEmpty { get; set; } = "";
}
