namespace Halvorn.Engine.Layout;

/// <summary>Content files may call this method by its name. It takes nothing or one argument.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OperationAttribute : Attribute;
