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

    public IReadOnlyList<Switch> Members => members;

    public Switch? Chosen => members.Find(member => member.On);

    object IChoice.Value => Chosen is { } chosen ? members.IndexOf(chosen) : -1;

    /// <summary>Tells once more which one is on.</summary>
    public void Refresh() => Changed?.Invoke();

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
        Refresh();
    }

    private void SwitchOffOthers(Switch chosen)
    {
        for (var i = 0; i < members.Count; i++)
            if (members[i] != chosen) members[i].On = false;
    }
}
