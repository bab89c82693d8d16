using Halvorn.Engine.Assets;

namespace Halvorn.Engine.Audio.Recipes;

/// <summary>A named recipe: a head line with its settings and the indented lines below it.</summary>
public sealed record Recipe(string Name, Line Head, IReadOnlyList<Line> Lines)
{
    /// <param name="path">That of a file that comes with the game.</param>
    public static IReadOnlyList<Recipe> ReadFile(string path)
    {
        var text = BuiltIn.Text(path) ?? throw new FileNotFoundException($"There are no recipes \"{path}\".");
        var recipes = new List<Recipe>();
        var lines = new List<Line>();
        foreach (var (number, row) in text.Split('\n').Index())
        {
            var written = row.StartsWith('#') ? "" : row.Split(" # ")[0];
            if (string.IsNullOrWhiteSpace(written)) continue;

            var line = new Line($"{path}:{number + 1}", written);
            if (!char.IsWhiteSpace(written[0])) recipes.Add(new Recipe(line.Word("name"), line, lines = []));
            else if (recipes.Count > 0) lines.Add(line);
            else throw line.Wrong("no recipe begins above this line");
        }
        return recipes;
    }
}
