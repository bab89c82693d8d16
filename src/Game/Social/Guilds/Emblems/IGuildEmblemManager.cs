using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>Keeps the emblem of the player's guild, and paints emblems for the park.</summary>
public interface IGuildEmblemManager : IGuildSubManager
{
    IEmblemInfo? Emblem { get; }

    void SaveEmblemChanges(VOEmblemInfo emblem);

    /// <param name="serviceCall">Asks the server instead of taking what came with the guild.</param>
    void RefreshGuildEmblem(bool serviceCall);

    /// <param name="emblem">Any guild's.</param>
    /// <param name="finishedCallback">Called at once if it is painted already.</param>
    void GetEmblemAsTexture(IEmblemInfo emblem, Action<Texture> finishedCallback);

    IEnumerable<IGuildEmblemPart> GetGuildEmblemParts();

    void ShowWindow();

    /// <summary>For an editor.</summary>
    VOEmblemInfo? GetEmblemCopy();
}
