namespace Halvorn.Fennic.Server.Features.Guilds.Emblems;

/// <summary>The sign of a guild, from the back to the front.</summary>
internal sealed record GuildEmblem
{
    public Part EmblemBaseBg { get; init; } = Part.Of("emblem_round_bg", "#FFF4DC", "#FFF4DC");
    public Part EmblemBase { get; init; } = Part.Of("emblem_round", "#5A7D3A", "#8DB255");
    public Part EmblemIcon { get; init; } = Part.Of("emblem_paw", "#6B4A2B", "#C98A4B");
    public Part EmblemOverlay { get; init; } = Part.Of("emblem_ribbon", "#B5482F", "#E07A4F");

    /// <summary>A picture, and what colours its dark and its light end have.</summary>
    internal sealed record Part(string EmblemId, Colour PrimaryColour, Colour SecondaryColour)
    {
        public static Part Of(string emblemId, string dark, string light) => new(emblemId, new(dark), new(light));
    }

    internal sealed record Colour([MaxLength(9)] string Hex);
}
