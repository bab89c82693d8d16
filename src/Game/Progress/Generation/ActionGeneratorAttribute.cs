namespace Halvorn.Fennic.Progress.Generation;

/// <summary>Says which action is drawn from a <see cref="VOGeneratableAction"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ActionGeneratorAttribute(Type actionClass) : Attribute
{
    public Type ActionClass => actionClass;
}
