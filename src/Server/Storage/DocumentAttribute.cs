namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// Lets a class be stored. Its name is what players have on their disks: the class may be renamed, the name never. A generic class is one
/// kind for each declared class that it can hold, "Layer of Ground".
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
internal sealed class DocumentAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>Whether the deed of another player may change it, as a friend does who leaves a present.</summary>
    public bool OthersMayWrite { get; init; }
}
