namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>What is spoken in guilds. Their codes are in upper case everywhere.</summary>
internal static class GuildLanguages
{
    public static string Check(string code) => Texts.Languages.Contains(code, StringComparer.OrdinalIgnoreCase)
        ? code.ToUpperInvariant() : throw new Refusal($"Nobody speaks \"{code}\".");
}
