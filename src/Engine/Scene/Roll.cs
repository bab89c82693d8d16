namespace Halvorn.Engine.Scene;

/// <summary>
/// Components that are called one after another. While it is called out, newcomers wait for the next time and leavers are skipped.
/// </summary>
internal sealed class Roll
{
    private readonly List<Component?> entries = [];
    private readonly Dictionary<Component, int> places = [];
    private bool gaps;

    public void Add(Component component)
    {
        if (!places.TryAdd(component, entries.Count)) return;
        entries.Add(component);
    }

    public void Remove(Component component)
    {
        if (!places.Remove(component, out var place)) return;
        entries[place] = null;
        gaps = true;
    }

    public void Call(Action<Component, float> hook, float seconds)
    {
        Close();
        for (int i = 0, count = entries.Count; i < count; i++)
            if (entries[i] is { } component) World.Guard(hook, component, seconds);
    }

    private void Close()
    {
        if (!gaps) return;
        gaps = false;
        entries.RemoveAll(entry => entry is null);
        for (var i = 0; i < entries.Count; i++) places[entries[i]!] = i;
    }
}
