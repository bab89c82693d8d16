using System.Numerics;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>
/// A canvas over the whole window, or a part of another canvas with a place of its own in the order. Its units are such that the
/// reference size always fits, whatever the window measures.
/// </summary>
public class CanvasRoot : Element
{
    private float scale = 1;

    /// <summary>Canvases with a higher one lie in front.</summary>
    public int Order
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Running) Stage.Sort();
        }
    }

    /// <summary>Inside another canvas: it is drawn by its own order and not with what is around it.</summary>
    public bool OwnOrder
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!Running) return;
            Above?.RedrawItself();
            Stage.Sort();
        }
    }

    /// <summary>The units that fit into every window.</summary>
    public Vector2 Reference { get; set => Change(ref field, value); } = new(1280, 720);

    /// <summary>Pixels of one unit.</summary>
    public float Scale => Above?.Canvas?.Scale ?? scale;

    internal override SKMatrix AboveToWindow => Above is null ? SKMatrix.CreateScale(scale, scale) : base.AboveToWindow;

    internal override bool Apart => OwnOrder;

    /// <summary>Whether the stage draws it by itself.</summary>
    internal bool Standing => OwnOrder || Above is null;

    public CanvasRoot() => (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Stage.Add(this);
    }

    protected internal override void OnDisable()
    {
        Stage.Remove(this);
        base.OnDisable();
    }

    /// <summary>It is somewhere before the player's eyes.</summary>
    internal virtual bool Seen => true;

    internal virtual void Layout(int width, int height)
    {
        if (Above is not null) return;
        scale = MathF.Min(width / Reference.X, height / Reference.Y);
        Take(SKRect.Create(width / scale, height / scale));
        ArrangeAll();
    }
}
