namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Carries out one kind of reward: a method GrantXp is the action "GrantXpAction". Its parameters are the keys of the action in the
/// content; ids that the client has made for it come in a parameter of the type <see cref="ReportedIds"/>. What it returns are
/// keys that the action gains in a reply: the ids that the server has made, and what it has drawn.
/// </summary>
/// <param name="name">Only for one that is called otherwise.</param>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class ActionAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}
