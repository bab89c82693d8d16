namespace Halvorn.Fennic.Server.Features.ShellGame;

/// <summary>What a player has opened and bought in shell games.</summary>
[Document("ShellRecord")]
internal sealed class ShellRecord
{
    public List<OpenedShell> OpenedShells { get; set; } = [];
    public List<BoughtOffer> OffersBought { get; set; } = [];

    /// <summary>Nobody asks for former games any more.</summary>
    public void KeepOnly(string game)
    {
        OpenedShells.RemoveAll(shell => shell.ShellGameId != game);
        OffersBought.RemoveAll(offer => offer.ShellGameId != game);
    }

    internal sealed record OpenedShell(int ShellId, DateTimeOffset Opened, string ShellGameId);

    internal sealed record BoughtOffer(int ShellId, string ShellGameId);
}
