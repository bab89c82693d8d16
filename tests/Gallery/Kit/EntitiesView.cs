/*
 * Puts game entities with a figure as their shape into two views, and gives the animal view the
 * next figure on each click.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Gallery.Kit;

/// <summary>Shows one animal after the other.</summary>
public sealed class EntitiesView : ViewModelBehavior
{
    private static readonly string[] Animals = ["animal_lion", "animal_penguin", "animal_elephant", "animal_flamingo"];

    private int shown;

    public UIGameEntityView Animal = null!, Keeper = null!;
    public Text Name = null!;

    protected override void Init()
    {
        // The keeper goes first because Create also writes the name: the last call leaves the
        // lion's.
        Keeper.GameEntity = Create("visitor_02");
        Animal.GameEntity = Create(Animals[0]);
    }

    [Operation]
    public void OnNextClicked() => Animal.GameEntity = Create(Animals[++shown % Animals.Length]);

    private GameEntity Create(string figure)
    {
        Name.Content = figure;
        // The renderer takes this scene object as its template instance, so the entity is shown by
        // the figure.
        var shape = World.Create(figure).Add(new Figure { Id = figure }).Object;
        return new GameEntity { Renderer = new MeshRenderModule(Bus) { TemplateInstance = shape } };
    }
}
