using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A list of rows, as long as it may be.</summary>
public class RowList : Strip
{
    /// <summary>What a row is made of.</summary>
    public Template? Row { get; set; }

    public float RowHeight { get; set => Change(ref field, value); } = 56;

    protected override float Length => RowHeight;

    protected override SceneObject MakePlace() => Row!.Create(Object);
}
