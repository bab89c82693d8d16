namespace Halvorn.Fennic.Server.Features.Npcs;

/// <summary>All guests that a player has placed, in whichever park.</summary>
[Document("GuestBook")]
internal sealed class GuestBook
{
    public List<Npc> Guests { get; set; } = [];
}
