/*
 * Gives the template tests classes for their layout files to name: a view model, two components
 * for its rows, and plain data objects that live without a scene. The operations of the view model
 * write to one list, Done, so a test can read afterwards which calls arrived and in what order.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Layout;

/// <summary>The view model of the window that the tests build.</summary>
public sealed class PetsView : Component
{
    public Text Title = null!;
    public SceneObject? Shelf;
    public Template? Row;
    public Text? Note { get; set; }
    public List<Button> Buttons { get; } = [];

    public List<string> Done { get; } = [];

    /// <summary>
    /// Reads Title, so Title must be filled before this runs; otherwise the null there would throw.
    /// </summary>
    protected override void OnCreate() => Done.Add($"created with {Title.Content}");

    [Operation]
    public void OnFeedClicked() => Done.Add("fed");

    [Operation]
    public void OnPetClicked(Button button) => Done.Add($"petted by {button.Label}");

    [Operation]
    public void OnShelfClicked(SceneObject shelf) => Done.Add(shelf.Name);
}

public sealed class PetRow : Component
{
    public Button? Hand;
}

/// <summary>A component that knows another object of its file.</summary>
public sealed class PetLamp : Component
{
    public Button? Switch { get; set; }
}

/// <summary>Something that stands in no scene.</summary>
public sealed class Puff
{
    public SKColor Colour { get; set; }
    public Vector3 Size { get; set; }
    public PuffKind Kind { get; set; }
    public float[] Times { get; set; } = [];
    public List<Grain> Grains { get; } = [];
}

public sealed class Grain
{
    public int Count { get; set; }
}

public enum PuffKind { Dust, SoftSmoke }
