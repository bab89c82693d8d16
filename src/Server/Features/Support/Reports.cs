using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Support;

/// <summary>
/// Takes what players tell of others who have written something that hurts. A feature whose texts can be reported says in its constructor
/// how one is found, so that it is kept even if it is deleted later.
/// </summary>
internal sealed class Reports(ILogger<Reports> log) : IFeature
{
    private readonly Dictionary<string, Func<Player, string, object?>> finders = [];

    public void Add(string type, Func<Player, string, object?> find) => finders.Add(type, find);

    /// <returns>No page follows on which the player would have to say more.</returns>
    [Call("user")]
    public object ReportContent(Player player, [MaxLength(ObjectId.Length)] string type, [MaxLength(ObjectId.Length)] string id)
    {
        var text = finders.TryGetValue(type, out var find) ? find(player, id) : null;
        player.Get<ReportedTexts>().Add(new(type, id, player.Now, Wire.Element(text)));
        log.LogWarning("{Player} reports the {Type} {Id}.", player.Id, type, id);
        return new { Success = false };
    }
}
