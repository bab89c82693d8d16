using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Guilds.Emblems;

/// <summary>Pictures for emblems that a guild gets together.</summary>
internal sealed record EmblemPack([property: JsonPropertyName("_id")] string Id, IReadOnlyList<EmblemPack.Part> Parts)
{
    /// <param name="PartType">0 for a base, 1 for an icon, 2 for an overlay.</param>
    internal sealed record Part(string Name, int PartType)
    {
        private static readonly string[] Types = ["base", "icon", "overlay"];

        /// <summary>Reads one as in "icon:emblem_paw".</summary>
        public static Part Parse(string text) => text.Split(':') is [var type, var name] && Types.IndexOf(type) is >= 0 and var number
            ? new(name, number) : throw new FormatException($"\"{text}\" is no part of emblems.");
    }
}
