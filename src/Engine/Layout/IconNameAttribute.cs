namespace Halvorn.Engine.Layout;

/// <summary>Names an icon, which has to exist.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class IconNameAttribute : Attribute;
