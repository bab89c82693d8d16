namespace Halvorn.Fennic.Debug.Editor;

/// <summary>
/// Tells the content editor that a member takes the ids of a column of the content's tables. With several of them it takes those of all.
/// <see cref="ExcelFieldConverter"/> lists them.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public sealed class ExcelFieldAttribute(string tableId, string columnName, bool canBeNull) : Attribute
{
    public string TableId { get; } = tableId;
    public string ColumnName { get; } = columnName;
    public bool CanBeNull { get; } = canBeNull;

    /// <summary>Without it, an editor would see only one of several.</summary>
    public override object TypeId => TableId + ColumnName;
}
