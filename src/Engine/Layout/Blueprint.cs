namespace Halvorn.Engine.Layout;

/// <summary>How to make an object of a class, with the values that a file gives it.</summary>
internal sealed class Blueprint(Type type)
{
    private readonly List<Action<object, Site>> settings = [];

    public Type Type => type;
    public Members Members { get; } = Members.Of(type);

    public void Add(Action<object, Site> setting) => settings.Add(setting);

    public object Make(Site site)
    {
        var made = Activator.CreateInstance(type)!;
        foreach (var set in settings) set(made, site);
        return made;
    }
}
