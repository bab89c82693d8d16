namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Tells the content editor that a member takes the id of a park. <see cref="ParkTemplateIdConverter"/> lists them.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ParkTemplateIdFieldAttribute(bool canBeNull) : Attribute
{
    public bool CanBeNull { get; } = canBeNull;
}
