namespace Marvet.FileProvider.Extensions;

/// <summary>What is in a directory.</summary>
public static class DirectoryExtensions
{
    public static IFile GetFile(this IDirectory directory, string name) => directory.Host.GetFile($"{directory.Path}/{name}");
}
