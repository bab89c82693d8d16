namespace Halvorn.Fennic.Debug.Editor;

/// <summary>The content editor doesn't offer this class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class HideInMistvaleEditorAttribute : Attribute;
