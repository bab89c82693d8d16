/*
 * Checks the book of scenery recipes against itself, against a folder of faulty recipes and
 * against the manifests of the game. The last test gathers the game objects from the manifests,
 * builds the recipe for each part concerned and measures with Points and Reach how far it sticks
 * out of its cells. Faults are collected as texts and reported together, so one run shows the
 * whole list.
 */
using System.Numerics;
using System.Xml.Linq;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Scenery;

namespace Halvorn.Tests.Game.Rendering;

public sealed class SceneryBookTests
{
    /// <summary>
    /// Shared by the tests of this class, so the book is read once; the tests just look things up
    /// in it.
    /// </summary>
    private static readonly SceneryBook Book = new();
    private static readonly Figures Figures = new(new MeshStore());

    [Fact]
    public void Every_recipe_can_be_read() => Assert.Empty(Book.Check());

    [Fact]
    public void All_that_is_wrong_is_told_with_its_line() => Assert.Equal(
        [(5, "table"), (6, "nameless"), (7, "top"), (8, "wet"), (8, "width"), (9, "Chair"), (10, "stool"), (11, "uses itself"), (12, "ninety"), (13, "no parts")],
        new SceneryBook("tests/scenery").Check().Select(error => (error.Line, Words(error.Text))));

    /// <summary>Leaves and eaves may hang over the edge, but not into what stands beside it.</summary>
    [Fact]
    public void All_that_stands_in_parks_has_a_model_that_fits_onto_its_cells()
    {
        // Below a height of 0.4 a model may reach 0.06 beyond its cells, above that 0.45.
        const float foot = 0.4f, overhang = 0.45f;
        var things = BuiltIn.In("manifests").SelectMany(file => XDocument.Parse(BuiltIn.Text(file)!).Descendants("gameobject")).ToArray();
        // Without this the test would pass if no manifest were found.
        Assert.NotEmpty(things);
        // Several things can share a skin, and its fault would otherwise be listed for each of
        // them.
        string[] faults = [.. things.SelectMany(Faults).Distinct()];
        Assert.True(faults.Length == 0, string.Join(Environment.NewLine, faults));

        static IEnumerable<string> Faults(XElement thing)
        {
            foreach (var part in thing.Elements("component").Where(part => part.Attribute("type")!.Value is "object" or "fence"))
            {
                // These are objects with files of their own, and no scenery.
                if ((string?)part.Attribute("resourcepack") is "ball" or "bubbles" or "dirt" or "dirty_water" or "dirty_glass" or "crows") continue;
                // Fences and waste are done once a recipe is found; the other objects are measured
                // as well and need an occupation in the manifest.
                var name = part.Attribute("skin")!.Value;
                if (Book.Find(name) is not { } recipe) yield return $"{name} is missing";
                // Litter lies on a path, where nothing stands beside it.
                else if (part.Attribute("type")!.Value == "object" && (string?)thing.Attribute("type") != "waste")
                {
                    var cells = thing.Element("occupation")!.Element("rect")!;
                    // Half the size, because the points are measured from the middle: 2 by 1 cells
                    // give 1 and 0.5. The height of 1000 has no effect, as Reach looks at X and Z
                    // alone.
                    var half = new Vector3((float)cells.Attribute("width")!, 1000, (float)cells.Attribute("height")!) / 2;
                    var points = recipe.Build(name, Figures).Models.SelectMany(model => Points(model.Model)).ToArray();
                    if (points.Length == 0) yield return $"{name} is empty";
                    // For half sizes 1 and 0.5, a point at X 1.2 and Z 0.3 lies 0.2 and -0.2
                    // beyond, which counts as 0.2: fine for a leaf, too much at the foot. If no
                    // point is below the foot's height, Reach gives 0.
                    var (low, all) = (Reach(points.Where(point => point.Y < foot), half), Reach(points, half));
                    if (low > 0.06f || all > overhang) yield return $"{name} is too large by {low} at its foot and {all} above";
                }
            }
        }
    }

    /// <summary>How far points lie beyond the edge.</summary>
    private static float Reach(IEnumerable<Vector3> points, Vector3 half) =>
        points.Select(point => Vector3.Abs(point) - half).Select(beyond => Math.Max(beyond.X, beyond.Z)).DefaultIfEmpty().Max();

    /// <summary>
    /// Points of a solid are relative to it and have to be moved by its Place first. Limbs count by
    /// their two ends.
    /// </summary>
    private static IEnumerable<Vector3> Points(ClayModel model) =>
        model.Parts.SelectMany(part => part.Solid.Surface().Points.Select(point => Vector3.Transform(point.Position, part.Solid.Place)))
            .Concat(model.Limbs.SelectMany(limb => new[] { limb.From, limb.To }));

    /// <summary>What an error is about.</summary>
    private static string Words(string error) =>
        Array.Find(["table", "nameless", "top", "wet", "width", "Chair", "stool", "uses itself", "ninety", "no parts"], error.Contains) ?? error;
}
