namespace Halvorn.Fennic.Server.Features.Guilds.Emblems;

/// <summary>What emblems can be made of, and the emblems of the guilds that are there from the start.</summary>
internal sealed class EmblemTemplates(Tables tables) : IFeature
{
    /// <summary>Behind each base lies a picture of this name.</summary>
    private const string Background = "_bg", Prefix = "emblem_";

    private readonly Dictionary<string, Colours> colours = tables.Read<Colours>("emblem_colours").ToDictionary(row => row.Id);
    private readonly Dictionary<string, Design> designs = tables.Read<Design>("guild_emblems").ToDictionary(row => row.Guild);

    public IReadOnlyList<EmblemPack> Packs { get; } = [.. tables.Read<Pack>("guild").Where(row => row.Kind == "emblem")
        .Select(row => new EmblemPack(row.Id, [.. row.Data.Split(' ').Select(EmblemPack.Part.Parse)]))];

    /// <summary>Gives a guild out of the table its emblem, and the packs that it is made of.</summary>
    public void Equip(Guild guild, string row)
    {
        if (!designs.TryGetValue(row, out var design)) return;
        var look = colours[design.Colours];
        guild.Emblem = new()
        {
            EmblemBaseBg = GuildEmblem.Part.Of($"{Prefix}{design.Base}{Background}", look.Edge, look.Rim),
            EmblemBase = GuildEmblem.Part.Of($"{Prefix}{design.Base}", look.Field, look.Pattern),
            EmblemIcon = GuildEmblem.Part.Of($"{Prefix}{design.Icon}", look.Sign, look.SignLine),
            EmblemOverlay = GuildEmblem.Part.Of($"{Prefix}{design.Overlay}", look.Ornament, look.OrnamentLine),
        };
        guild.UnlockedEmblems = [.. Packs.Where(pack => guild.UnlockedEmblems.Contains(pack.Id) || !IsMadeWithout(pack, guild.Emblem)).Select(pack => pack.Id)];
    }

    /// <summary>It consists of parts that the guild has, each in its place, in colours that can be read.</summary>
    public bool Allows(Guild guild, GuildEmblem emblem)
    {
        var parts = Packs.Where(pack => guild.UnlockedEmblems.Contains(pack.Id)).SelectMany(pack => pack.Parts).ToList();
        GuildEmblem.Part[] chosen = [emblem.EmblemBase, emblem.EmblemIcon, emblem.EmblemOverlay];
        return chosen.Index().All(part => parts.Contains(new(part.Item.EmblemId, part.Index)))
            && emblem.EmblemBaseBg.EmblemId == emblem.EmblemBase.EmblemId + Background
            && chosen.Append(emblem.EmblemBaseBg).All(part => part.PrimaryColour.IsSound() && part.SecondaryColour.IsSound());
    }

    private static bool IsMadeWithout(EmblemPack pack, GuildEmblem emblem) => !pack.Parts.Any(part =>
        part.Name == emblem.EmblemBase.EmblemId || part.Name == emblem.EmblemIcon.EmblemId || part.Name == emblem.EmblemOverlay.EmblemId);

    private sealed record Pack(string Kind, string Id, string Data);

    private sealed record Design(string Guild, string Base, string Icon, string Overlay, string Colours);

    private sealed record Colours(
        string Id, string Edge, string Rim, string Field, string Pattern, string Sign, string SignLine, string Ornament, string OrnamentLine);
}
