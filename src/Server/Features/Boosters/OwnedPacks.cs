namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>The packs that a player has not cashed in yet.</summary>
[Document("OwnedPacks")]
internal sealed class OwnedPacks
{
    public List<BoosterPack> Packs { get; set; } = [];

    public int Unopened(string template) => Packs.Count(pack => pack.TemplateId == template && !pack.Opened);
}
