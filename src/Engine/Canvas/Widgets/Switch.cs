using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Something that is on or off. In a group, switching one on switches the others off.</summary>
public abstract class Switch : Control, IChoice
{
    private bool on;

    /// <summary>It was switched, by the player or by code.</summary>
    public event Action? Changed;

    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            Set(value);
            Changed?.Invoke();
        }
    }

    /// <summary>Is there as long as it is on: the page of a tab, what a check box adds.</summary>
    public SceneObject? Shows { get; set; }

    /// <summary>Those of which only one is on.</summary>
    public SwitchGroup? Group { get; set; }

    object IChoice.Value => on;

    /// <summary>It belongs to the nearest group above without being told.</summary>
    protected virtual bool Excludes => false;

    /// <summary>Its group, even if it has never been in sight.</summary>
    internal SwitchGroup? Home => Group ?? (Excludes ? Object.FindAbove<SwitchGroup>() : null);

    /// <summary>Switches it without telling anyone but the others of its group.</summary>
    public void Set(bool value)
    {
        if (on == value) return;
        on = value;
        Shows?.ActiveSelf = on;
        if (on) Group?.Choose(this);
        StateChanged();
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Group = Home;
        Group?.Add(this);
        Shows?.ActiveSelf = on;
    }

    protected internal override void OnDisable()
    {
        Group?.Remove(this);
        base.OnDisable();
    }

    protected override void OnClicked()
    {
        if (!on || Group is null || Group.AllowsNone) On = !on;
    }
}
