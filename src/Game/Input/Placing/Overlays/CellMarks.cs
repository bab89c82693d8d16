using Halvorn.Core.Cells;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park;
using SkiaSharp;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>The marks of one colour. Those that aren't needed wait for the next time.</summary>
public sealed class CellMarks
{
    private const int PRE_CREATED_UNUSED_CELLS = 50;

    private readonly List<ModelRenderer> marks = [];
    private readonly SceneObject parent;
    private readonly Material material;
    private readonly CellMeshes meshes;
    private int used;

    public CellMarks(SceneObject parent, string name, SKColor colour, float opacity)
    {
        (this.parent, material, meshes) = (parent, new Material(name, Blending.Mark), new CellMeshes((int)(uint)colour));
        material.Set(MaterialProperty.Colour, 0xFFFFFF, opacity);
        while (marks.Count < PRE_CREATED_UNUSED_CELLS) Create();
    }

    public IEnumerable<Cell> Cells => marks.Take(used).Select(CellOf);

    /// <summary>Marks one more cell, even if it has a mark already.</summary>
    /// <param name="margin">How far it keeps from where the area ends.</param>
    /// <param name="tile">Where that is: the type of a <see cref="Halvorn.Core.Tiles.Tile"/>.</param>
    public void Show(Cell cell, float height, float margin, int tile)
    {
        if (used == marks.Count) Create();

        var mark = marks[used++];
        mark.Mesh = meshes.Get(margin, tile);
        mark.Transform.LocalPosition = new(cell.X, height, cell.Y);
        mark.Object.ActiveSelf = true;
    }

    /// <summary>Takes one mark from a cell.</summary>
    public void Hide(Cell cell)
    {
        var at = marks.FindIndex(0, used, mark => CellOf(mark) == cell);
        if (at < 0) return;

        marks[at].Object.ActiveSelf = false;
        used--;
        (marks[at], marks[used]) = (marks[used], marks[at]);
    }

    public void HideAll()
    {
        while (used > 0) marks[--used].Object.ActiveSelf = false;
    }

    private void Create()
    {
        var mark = parent.Create(material.Name);
        mark.ActiveSelf = false;
        marks.Add(mark.Add(new ModelRenderer { Material = material, ThrowsShadow = false }));
    }

    private static Cell CellOf(ModelRenderer mark) => mark.Transform.LocalPosition.FromWorldToCell();
}
