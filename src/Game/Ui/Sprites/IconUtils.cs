using Halvorn.Core.Service;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Ui.Sprites;

/// <summary>Finds icons by the names that game and server use. The file "icons" says which picture stands for several of them.</summary>
public static class IconUtils
{
    private static readonly Lazy<Dictionary<string, string>> Pictures = new(static () => BuiltIn.Text("icons")!
        .Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
        .Select(static line => line.Split('\t'))
        .ToDictionary(static cells => cells[0], static cells => cells[1], StringComparer.OrdinalIgnoreCase));

    /// <returns>None if there is no such icon, or not yet: some come in packs, and some are photographs that are taken now.</returns>
    public static Sprite? GetIcon(string? name) => Find(name, folder: null);

    /// <summary>Also looks among the pictures of tips, in "icons/tips".</summary>
    public static Sprite? GetTipIcon(string? name) => Find(name, "tips");

    /// <summary>Also looks among the parts of guild emblems, in "icons/emblem".</summary>
    public static Sprite? GetEmblemIcon(string? name) => Find(name, "emblem");

    public static Sprite? GetFlagForLanguage(string languageCode) => GetIcon($"icon_flag_{languageCode.ToLowerInvariant()}");

    /// <inheritdoc cref="Icons.GetIconForCurrency"/>
    public static Sprite? GetIconForCurrency(Currency curr) => GetIcon(Icons.GetIconForCurrency(curr));

    /// <summary>It is there, or can be fetched.</summary>
    public static bool HasIcon(string iconName) => ServiceLocator.GetService<AtlasLoader>().AtlasContainsIcon(PictureOf(iconName));

    /// <summary>Whose arrival a <see cref="SpriteAtlasLoadedMessage"/> tells of if the icon is missing; none if nothing has it.</summary>
    public static string? GetAtlasNameForIconName(string iconName) =>
        ServiceLocator.GetService<AtlasLoader>().GetAtlasForIcon(PictureOf(iconName));

    private static string PictureOf(string name) => Pictures.Value.GetValueOrDefault(name, name);

    private static Sprite? Find(string? name, string? folder)
    {
        // Some names come from other players. They lead to no other file.
        if (string.IsNullOrEmpty(name) || name.AsSpan().ContainsAny(@"/\*?")) return null;
        name = PictureOf(name);
        if ((IconBook.Find(name) ?? (folder is null ? null : IconBook.Find($"{folder}/{name}"))) is { } icon) return icon;
        // One that lies ready comes at once, and nobody is told of it later.
        Sprite? found = null;
        ServiceLocator.Instance?.GetService<AtlasLoader>()?.GetSpriteAsync(name, sprite => found = sprite);
        return found;
    }
}
