using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>Says which condition is drawn from a <see cref="VOGeneratableCondition"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ConditionGeneratorAttribute(string className) : Attribute
{
    public string ClassName => className;

    /// <summary>None if this version doesn't know that condition.</summary>
    public Type? ConditionGeneratorClass => KnownClasses<VOCondition>.Find(className);
}
