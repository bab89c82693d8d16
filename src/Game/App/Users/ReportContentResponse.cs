namespace Halvorn.Fennic.App.Users;

/// <summary>The server's answer to a report.</summary>
public sealed class ReportContentResponse
{
    public bool Success { get; set; }

    /// <summary>A web page where the player can say more, if there is one.</summary>
    public string Link { get; set; } = "";
}
