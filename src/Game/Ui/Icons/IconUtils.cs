using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.Ui.Icons;

/// <summary>Finds icons by the names that the game and its server use. The file "icons" says which picture stands for several of them.</summary>
public static class IconUtils
{
    private static readonly Lazy<Dictionary<string, string>> Pictures = new(static () => BuiltIn.Text("icons")!
        .Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
        .Select(static line => line.Split('\t'))
        .ToDictionary(static cells => cells[0], static cells => cells[1], StringComparer.OrdinalIgnoreCase));

    /// <returns>None if there is no such icon, or not yet: some are pictures that the game takes itself.</returns>
    public static Sprite? GetIcon(string? name) =>
        string.IsNullOrEmpty(name) ? null : Engine.Canvas.Drawing.Icons.Find(Pictures.Value.GetValueOrDefault(name, name));
}
