namespace Halvorn.Core.Resources;

/// <summary>Makes trees and packs them.</summary>
public interface IGraphSerializerFactory
{
    IGraphSerializer CreateSerializer(string rootName);

    IGraphSerializer CreateSerializer(string rootName, string data);

    /// <summary>The node's whole document as a short text.</summary>
    string PackBase64(IGraphSerializer node);

    IGraphSerializer UnpackBase64(string data, string rootName);
}
