namespace Halvorn.Fennic.App.Resources;

/// <summary>A downloaded picture as it is kept on the disk.</summary>
public sealed record SerializedTextureObject(byte[] Data);
