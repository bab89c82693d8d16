namespace Marvet.FileProvider;

/// <summary>A directory of some provider.</summary>
public interface IDirectory : IFileSystemEntry
{
    /// <param name="recursive">With all that is in it; otherwise only an empty one goes.</param>
    void Delete(bool recursive);
}
