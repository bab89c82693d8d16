using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Play.Enclosures;

/// <summary>Enclosures for a test to begin with.</summary>
public static class PreparedEnclosures
{
    /// <summary>The lower left corner of the small meadow that every main park begins with. Inside its fence are 28 41 to 33 46.</summary>
    public const int MeadowX = 27, MeadowY = 40;

    /// <summary>
    /// Animals, objects and decorations in the enclosure that has its corner there, three in a row from just inside its fence on.
    /// <code>player.Furnished(MeadowX, MeadowY, "animal_rabbit", "animal_rabbit", "object_trough_grass")</code>
    /// </summary>
    public static PreparedPlayer Furnished(this PreparedPlayer player, int x, int y, params string[] contents)
    {
        foreach (var (index, thing) in contents.Index()) player.Place(thing, x + 1 + index % 3 * 2, y + 1 + index / 3 * 2);
        return player;
    }

    /// <summary>Another enclosure, built and with these things in it.</summary>
    public static PreparedPlayer Enclosure(this PreparedPlayer player, string template, int x, int y, params string[] contents) =>
        player.Place(template, x, y).Furnished(x, y, contents);

    /// <summary>The enclosure that was placed last has grown by blocks of four by four cells, given as seen from its corner.</summary>
    public static PreparedPlayer Extended(this PreparedPlayer prepared, params (int X, int Y)[] blocks) => prepared.With(player =>
    {
        var (kind, enclosure) = (prepared.Feature<EnclosureKind>(), player.Park.Enclosures[^1]);
        var (row, shape) = (kind[enclosure.TemplateId], kind.ShapeOf(enclosure));
        foreach (var (x, y) in blocks) shape.Add(x, y, 4, 4);

        enclosure.Cells = EnclosureShape.Write(shape);
        enclosure.Extensions += blocks.Length;
        enclosure.Space += blocks.Length * Housing.SpaceOfExtension(
            row.IsAquarium, name => prepared.Feature<GameConstants>()[name]);
        enclosure.DecoSpace = Housing.DecoSpace(row.DecoSpace, row.DecoSpaceIncrease, enclosure.Extensions);
    });
}
