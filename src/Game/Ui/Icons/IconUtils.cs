using Halvorn.Core.Service;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Rendering.Pictures;

namespace Halvorn.Fennic.Ui.Icons;

/// <summary>Finds icons by the names that the game and its server use. The file "icons" says which picture stands for several of them.</summary>
public static class IconUtils
{
    private static readonly Lazy<Dictionary<string, string>> Pictures = new(static () => BuiltIn.Text("icons")!
        .Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
        .Select(static line => line.Split('\t'))
        .ToDictionary(static cells => cells[0], static cells => cells[1], StringComparer.OrdinalIgnoreCase));

    /// <returns>None if there is no such icon, or not yet: some come in packs, and some are photographs that are taken now.</returns>
    public static Sprite? GetIcon(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        name = Pictures.Value.GetValueOrDefault(name, name);
        if (Engine.Canvas.Drawing.Icons.Find(name) is { } icon) return icon;
        ServiceLocator.Instance?.GetService<AtlasLoader>()?.GetSpriteAsync(name, static _ => { });
        return null;
    }

    /// <summary>Whose arrival a <see cref="SpriteAtlasLoadedMessage"/> will tell of if the icon is missing. None if there is no such icon.</summary>
    public static string? GetAtlasNameForIconName(string iconName) =>
        ServiceLocator.GetService<AtlasLoader>().GetAtlasForIcon(Pictures.Value.GetValueOrDefault(iconName, iconName));
}
