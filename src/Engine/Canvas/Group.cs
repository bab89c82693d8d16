using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>Places what is below it by a rule of its own. Elements that are free stay where their anchors say.</summary>
public abstract class Group : Element
{
    private readonly List<Element> members = [];

    /// <summary>Room that it keeps free inside its edges.</summary>
    public Padding Padding { get; set => Change(ref field, value); }

    /// <summary>Between one member and the next.</summary>
    public float Gap { get; set => Change(ref field, value); }

    /// <summary>Those that it places, in their order.</summary>
    protected IReadOnlyList<Element> Members => Placed;

    internal List<Element> Placed
    {
        get
        {
            members.Clear();
            foreach (var child in Below)
                if (!child.Free) members.Add(child);
            return members;
        }
    }

    /// <summary>What is left inside the padding.</summary>
    protected SKRect Inside => new(Padding.Left, Padding.Top, Width - Padding.Right, Height - Padding.Bottom);

    /// <summary>It places its members beside each other, if the gaps let it.</summary>
    private protected virtual bool Spreads => false;

    private protected sealed override bool Overlaps
    {
        get
        {
            if (!Spreads || Gap < 0) return true;
            foreach (var child in Below)
                if (child.Free || child.OutOfPlace) return true;
            return false;
        }
    }

    protected sealed override void Arrange()
    {
        foreach (var child in Below)
            if (child.Free) PlaceByAnchors(child);
        ArrangeMembers();
    }

    protected abstract void ArrangeMembers();
}
