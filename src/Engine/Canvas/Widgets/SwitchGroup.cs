using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Switches of which only one is on, such as tabs.</summary>
public class SwitchGroup : Component, IChoice
{
    private readonly List<Switch> members = [];

    /// <summary>Another one is on now.</summary>
    public event Action? Changed;

    /// <summary>The one that is on can be switched off.</summary>
    public bool AllowsNone { get; set; }

    public Switch? Chosen => members.Find(member => member.On);

    /// <summary>The place of the chosen one among all that belong here, so that it keeps its number whichever are hidden.</summary>
    object IChoice.Value
    {
        get
        {
            if (Chosen is not { } chosen) return -1;
            var top = chosen.Object;
            while (top.Parent is { } above) top = above;
            return top.FindAllBelow<Switch>(hidden: true).TakeWhile(other => other != chosen).Count(other => other.Home == this);
        }
    }

    /// <summary>Tells once more which one is on.</summary>
    public virtual void Refresh() => Changed?.Invoke();

    internal void Add(Switch member)
    {
        if (members.Contains(member)) return;
        members.Add(member);
        if (member.On) SwitchOffOthers(member);
    }

    internal void Remove(Switch member) => members.Remove(member);

    internal void Choose(Switch chosen)
    {
        SwitchOffOthers(chosen);
        // Out of sight nobody is a member, and whoever was on before would be on again when all come back.
        if (!members.Contains(chosen))
            foreach (var other in Object.FindAllBelow<Switch>(hidden: true).Where(other => other != chosen && other.Home == this).ToList())
                other.On = false;
        Refresh();
    }

    private void SwitchOffOthers(Switch chosen)
    {
        for (var i = 0; i < members.Count; i++)
            if (members[i] != chosen) members[i].On = false;
    }
}
