namespace Halvorn.Fennic.Park.Instances;

/// <summary>Knows the park on the screen, and brings the player to others.</summary>
public interface IInstanceManager
{
    /// <summary>The player's own park. It stays while he visits somebody.</summary>
    Instance Own { get; }

    /// <summary>The park that he visits.</summary>
    Instance? Friend { get; }

    /// <summary>The one on the screen.</summary>
    Instance Current { get; }

    IEnumerable<Instance> Instances { get; }

    /// <summary>The park on the screen is the player's own.</summary>
    bool IsOwn { get; }

    /// <summary>The player is on the way to another park.</summary>
    bool Switching { get; }
}
