/*
 * Keeps the states of a figure as a graph, in which an animation with a target state is a step
 * from its own state to that one. AddConfig merges configurations into it by state name, and the
 * lookups walk the lists in order until the first match. FindTransition answers from the cache if
 * it can; otherwise Search goes through the graph and Trace turns its findings into a list. A
 * missing way is cached too, as null, so the cache holds only until animations are added.
 */
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>All states of a figure, in the order in which they were made. Of several animations with one name, the first counts.</summary>
public sealed class AutoAnimationStateCollection
{
    private readonly List<AutoAnimationStateItem> states = [];

    /// <summary>Figures take the same few ways again and again.</summary>
    private readonly Dictionary<(string, string), IReadOnlyList<AutoAnimationAnimConfig>?> transitions = [];

    public IReadOnlyList<AutoAnimationStateItem> GetStates() => states;

    public void AddConfig(AutoAnimationConfig config)
    {
        // A new animation may open a way that is stored as null, or shorten a known one.
        transitions.Clear();
        foreach (var state in config.States) CreateEmptyState(state.Name).AddAnimations(state.Animations, config);
    }

    /// <summary>The state of that name, which is empty if it is new.</summary>
    public AutoAnimationStateItem CreateEmptyState(string name)
    {
        // Several configurations may name the same state; their animations then gather in one.
        if (GetState(name) is { } known) return known;
        states.Add(new AutoAnimationStateItem(name));
        return states[^1];
    }

    public AutoAnimationStateItem? GetState(string name)
    {
        foreach (var state in states)
            if (state.Name == name) return state;
        return null;
    }

    public bool HasState(string name) => GetState(name) is not null;

    public AutoAnimationStateItem? FindStateContainingAnimation(string name)
    {
        foreach (var state in states)
            if (state.GetAnimation(name) is not null) return state;
        return null;
    }

    public AutoAnimationStateItem GetStateContainingAnimation(string name) => FindStateContainingAnimation(name)
        ?? throw new ArgumentException($"The Animation '{name}' is not defined by any AutoAnimationState!");

    public string GetStateNameContainingAnimation(string name) => GetStateContainingAnimation(name).Name;

    public bool HasAnimation(string name) => TryGetAnimation(name) is not null;

    public bool HasAnimation(long id) => TryGetAnimation(id) is not null;

    public AutoAnimationAnimConfig GetAnimation(string name) => TryGetAnimation(name) ?? throw Unknown(name);

    public AutoAnimationAnimConfig GetAnimation(long id) => TryGetAnimation(id) ?? throw Unknown(id);

    /// <summary>The names of all animations that begin like this.</summary>
    public IEnumerable<string> GetAnimationVariants(string text) => states.SelectMany(static state => state.Animations)
        .Select(static animation => animation.Name).Where(name => name.StartsWith(text, StringComparison.Ordinal));

    public AutoAnimationAnimConfig? TryGetAnimation(string name) => FindStateContainingAnimation(name)?.GetAnimation(name);

    public AutoAnimationAnimConfig? TryGetAnimation(long id)
    {
        foreach (var state in states)
            if (state.GetAnimation(id) is { } animation) return animation;
        return null;
    }

    /// <summary>The shortest way from one state to another, animation by animation. None if no way leads there.</summary>
    public IReadOnlyList<AutoAnimationAnimConfig>? FindTransition(string start, string target) =>
        transitions.TryGetValue((start, target), out var known) ? known : transitions[(start, target)] = Search(start, target);

    /// <summary>
    /// Breadth first, so the target is reached by the fewest animations. If start and target are
    /// equal, the way is an empty list, not null, even for a name without a state.
    /// </summary>
    private List<AutoAnimationAnimConfig>? Search(string start, string target)
    {
        // Also marks what has been seen: TryAdd refuses a second entry, so circles end, and the
        // start, entered as its own predecessor, is not queued again.
        var cameFrom = new Dictionary<string, string> { [start] = start };
        var open = new Queue<string>([start]);
        while (open.TryDequeue(out var name))
        {
            if (name == target) return Trace(cameFrom, start, target);
            foreach (var animation in GetState(name)?.Animations ?? [])
                if (animation.TargetState is { } next && cameFrom.TryAdd(next, name)) open.Enqueue(next);
        }
        return null;
    }

    /// <summary>
    /// Goes backwards from the target. With steps from idle to sit and from sit to sleep, it takes
    /// the one into sleep, then the one into sit, and stops at idle; hence the reversal.
    /// </summary>
    private List<AutoAnimationAnimConfig> Trace(Dictionary<string, string> cameFrom, string start, string target)
    {
        List<AutoAnimationAnimConfig> way = [];
        for (var (name, before) = (target, ""); name != start; name = before)
        {
            before = cameFrom[name];
            // Neither is null: Search reached this name only through an animation of the state
            // before.
            way.Add(GetState(before)!.GetTransitionAnimation(name)!);
        }
        way.Reverse();
        return way;
    }

    private static ArgumentException Unknown(object animation) =>
        new($"The Animation '{animation}' is unknown by the AutoAnimationController!");
}
