namespace Halvorn.Fennic.Server.Features.Guilds.Emblems;

/// <summary>The sign of a guild, from the back to the front. A new guild has this one.</summary>
internal sealed record GuildEmblem
{
    public Part EmblemBaseBg { get; init; } = Part.Of("emblem_round_bg", "#5B3A20", "#FFCF4A");
    public Part EmblemBase { get; init; } = Part.Of("emblem_round", "#45A9E6", "#72C1F0");
    public Part EmblemIcon { get; init; } = Part.Of("emblem_paw", "#FFFAEF", "#5B3A20");
    public Part EmblemOverlay { get; init; } = Part.Of("emblem_ribbon", "#E85D43", "#5B3A20");

    /// <summary>A picture, and what colours its dark and its light end have.</summary>
    internal sealed record Part([MaxLength(64)] string EmblemId, Colour PrimaryColour, Colour SecondaryColour)
    {
        public static Part Of(string emblemId, string dark, string light) => new(emblemId, new(dark), new(light));
    }

    /// <param name="Hex">Such as "#FFAA00".</param>
    internal sealed record Colour([MaxLength(7)] string Hex)
    {
        public bool IsSound() => Hex.Length == 7 && Hex[0] == '#' && Hex.Skip(1).All(char.IsAsciiHexDigit);
    }
}
