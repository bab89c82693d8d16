namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>The last time that a player took part in each event, in the order in which he joined them.</summary>
[Document("Participations")]
internal sealed class Participations
{
    public List<Participation> Events { get; set; } = [];
}
