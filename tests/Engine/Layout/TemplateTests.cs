/*
 * Checks that layout files turn into live objects, that mistakes in them are reported, and that
 * the same reading works for objects outside a scene. The static constructor registers the classes
 * of this assembly, and the instance constructor puts fixed wording into the world of the screen,
 * so both are in place before a file is loaded. The list of errors comes from checking the whole
 * folder, while one faulty file is also loaded to see that it throws.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Tests.Engine.Canvas;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Layout;

public sealed class TemplateTests : IDisposable
{
    private readonly Screen screen = new();

    static TemplateTests() => Classes.Add(typeof(TemplateTests).Assembly);

    public TemplateTests() => screen.World.System<Wording>().Source = new Words();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_file_becomes_objects_whose_view_model_knows_them_and_is_called_by_them()
    {
        var view = Template.Load("tests/pets").Create(screen.Root.Object).Find<PetsView>()!;
        screen.Frame();
        Assert.Equal(("My pets", 2, "My pets", 3), (view.Title.Content, view.Buttons.Count, view.Note!.Content, view.Note.Lines));
        Assert.Same(Theme.Tones.Orange, view.Buttons[0].Style);
        Assert.Equal(new Vector2(10, 700), view.Title.ToPixels(new(0, view.Title.Height)));

        view.Buttons[0].Click();
        view.Buttons[1].Click();
        var shelf = view.Shelf!.Find<Halvorn.Engine.Canvas.Element>()!.ToPixels(new(5, 5));
        screen.Click(shelf.X, shelf.Y);
        Assert.Equal(["created with My pets", "fed", "petted by Pet", "Shelf"], view.Done);

        // Three rows come from one template. Their buttons must be three different objects, and
        // the lamp in a row must point at the button of that same row, so references are resolved
        // anew per copy.
        var rows = Enumerable.Range(0, 3).Select(_ => view.Row!.Create(view.Title.Object.Parent!).Find<PetRow>()!).ToArray();
        Assert.Equal(3, rows.Select(row => row.Hand).Distinct().Count());
        Assert.All(rows, row => Assert.Same(row.Hand, row.Object.Find<PetLamp>()!.Switch));
        Assert.False(rows[0].Hand!.Object.Active);
        // The button starts inactive and is switched on before the click, which has to reach the
        // view model above it although the row was made later.
        rows[2].Hand!.Object.ActiveSelf = true;
        rows[2].Hand!.Click();
        Assert.Equal("petted by Pet", view.Done[^1]);
    }

    [Fact]
    public void All_that_is_wrong_is_listed_with_file_and_line()
    {
        // The unreadable file gives one entry, whereas reading tests/wrong goes on past a mistake
        // and gives eleven, several for the same line.
        var errors = Template.Check("tests", new Words()).Select(error => error.ToString()).ToArray();
        Assert.Equal(
            [
                "tests/damaged(3): The 'Text' start tag on line 2 position 4 does not match the end tag of 'Row'. Line 3, position 3.",
                "tests/wrong(2): There is no class Colum.",
                "tests/wrong(3): PetsView has no member Tittle.",
                "tests/wrong(3): There is no text pets_tittle.",
                "tests/wrong(4): \"headding\" is no TextStyle.",
                "tests/wrong(4): \"many\" is no Int32.",
                "tests/wrong(4): Text has no property width.",
                "tests/wrong(5): There is no icon foood.",
                "tests/wrong(5): Nobody here has an operation OnFeeed.",
                "tests/wrong(6): PetsView.Title is a Text, and there is none here.",
                "tests/nothing(0): There is no such file.",
                "tests/wrong(8): tests/wrong uses itself.",
                "tests/wrong(9): There is nothing of the name Foot.",
            ], errors);
        Assert.NotEmpty(Assert.Throws<ContentException>(() => Template.Load("tests/wrong")).Errors);
    }

    [Fact]
    public void Things_without_a_scene_are_read_the_same_way()
    {
        var puff = ContentFile.Read<Puff>("tests/puff");
        Assert.Equal((new SKColor(0xFFFF8800), new Vector3(1, 2, 3), PuffKind.SoftSmoke), (puff.Colour, puff.Size, puff.Kind));
        Assert.Equal([1, 2.5f, 3], puff.Times);
        Assert.Equal([3, 5], puff.Grains.Select(grain => grain.Count));
    }

    private sealed class Words : IWording
    {
        /// <summary>
        /// An unknown key gives null, which is how pets_tittle comes to be reported.
        /// </summary>
        public string? Find(string key) => key switch { "pets_title" => "My pets", "pets_feed" => "Feed", "pets_pet" => "Pet", _ => null };
    }
}
