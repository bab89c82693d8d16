namespace Halvorn.Core.Resources;

/// <summary>A named node of a tree, with attributes, text and children. Paths are XPath expressions, seen from the node.</summary>
public interface IGraphSerializer
{
    string Name { get; }

    /// <summary>All text within the node. Setting it replaces the children.</summary>
    string Text { get; set; }

    bool HasAttribute(string attribute);

    string GetAttribute(string attribute, string defaultValue);

    void SetAttribute(string attribute, string value);

    /// <summary>Writes an enumeration by its number.</summary>
    void SetAttribute(string attribute, object value);

    /// <summary>The first of this name in the whole document whose attribute has this value.</summary>
    IGraphSerializer? FindChildNode(string name, string attribute, string value);

    IGraphSerializer? GetChildNode(string xpath);

    IGraphSerializer? GetChildNode(string xpath, int index);

    IEnumerable<IGraphSerializer> GetChildNodes(string xpath);

    IGraphSerializer GetParent();

    IGraphSerializer CreateChildNode(string nodeName);

    /// <summary>The text of the whole document.</summary>
    string GetAsString(string? lineEndings = null);

    /// <summary>Moves a child by so many places, if it stays among the children.</summary>
    void MoveChildNode(IGraphSerializer node, int offset);

    void RemoveChildNode(IGraphSerializer node);

    /// <summary>All direct children, which must be nodes: no comments between them.</summary>
    IEnumerable<IGraphSerializer> GetChildNodes();
}
