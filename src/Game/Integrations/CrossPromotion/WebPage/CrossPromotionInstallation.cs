namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>A game that the player went to install from the page, until the publisher's server has taken it down.</summary>
public sealed class CrossPromotionInstallation
{
    /// <summary>This game.</summary>
    public int GameId { get; set; }

    public string Lang { get; set; } = "";
    public string PackageName { get; set; } = "";

    /// <summary>The other one.</summary>
    public int TargetGameId { get; set; }

    public string UserId { get; set; } = "";
    public string Hash { get; set; } = "";

    /// <summary>The server has taken it down.</summary>
    public bool Status { get; set; }

    /// <summary>How often the server has refused.</summary>
    public int TriesToRegister { get; set; }

    /// <summary>The server's reason, for people.</summary>
    public string StatusCode { get; set; } = "";
}
