/*
 * Checks the file providers: the one form of a path, a zip archive that keeps files between runs,
 * and a checksum layer that notices changed content. Disposing a provider and opening the same
 * archive again stands for a new run. Write and Read go through the same file interface for plain
 * and guarded files.
 */
using System.Security.Cryptography;
using Marvet.FileProvider;
using Marvet.FileProvider.Common;
using Marvet.FileProvider.Cryptography;
using Marvet.FileProvider.Extensions;
using Marvet.FileProvider.Zip;

namespace Halvorn.Tests.Publisher.Services;

public sealed class FileProviderTests
{
    private readonly string archive = Path.Combine(new Stage().Folder, "cache", "files.zip");

    /// <summary>
    /// In "/a/x/../b/" the ".." takes "x" away and the last slash is dropped, which leaves "/a/b".
    /// The root's form is the empty string.
    /// </summary>
    [Theory]
    [InlineData("a/b", "/a/b")]
    [InlineData(@"a\b/./c", "/a/b/c")]
    [InlineData("/a/x/../b/", "/a/b")]
    [InlineData("a/..", "")]
    [InlineData("/", "")]
    [InlineData("", "")]
    public void A_path_has_one_form(string path, string form)
    {
        Assert.Equal(form, FilepathUtility.Canonicalize(path));
        Assert.True(FilepathComparer.Instance.Equals(path, form));
        // Equal paths must have equal hashes, or a dictionary that uses this comparer would miss
        // other spellings of a key.
        Assert.Equal(FilepathComparer.Instance.GetHashCode(form), FilepathComparer.Instance.GetHashCode(path));
    }

    /// <summary>
    /// One slash at the end is allowed, a second makes an empty segment. In "a/../.." the first
    /// ".." returns to the root and the second has nothing left to remove.
    /// </summary>
    [Theory]
    [InlineData("./a//", "Path contained an empty path segment")]
    [InlineData("//", "Path contained an empty path segment")]
    [InlineData("../a", "Path attempted to backtrack out of root directory")]
    [InlineData("a/../..", "Path attempted to backtrack out of root directory")]
    public void No_path_leads_nowhere_or_out(string path, string error) =>
        Assert.Equal(error, Assert.Throws<ArgumentException>(() => FilepathUtility.Canonicalize(path)).Message);

    [Fact]
    public void An_archive_keeps_files_between_runs()
    {
        using (var files = ZipFileProvider.FromPath(archive))
        {
            var file = files.GetFile("x/meta");
            // Another spelling of the path gives the very same object.
            Assert.Same(file, files.GetFile(@"\x\meta"));
            Assert.Equal("", Read(file));
            Write(file, "a long text");
            // The shorter text must leave no tail of the longer one. With the appended "d" the
            // next run reads "abcd".
            Write(file, "abc");
            using (var more = file.Open(AccessMode.WriteAppend)) more.Write("d"u8);
            Write(files.GetFile("x/value"), "1");
            Write(files.GetFile("y/meta"), "2");
        }
        using (var files = ZipFileProvider.FromPath(archive))
        {
            Assert.Equal("abcd", Read(files.GetDirectory("x").GetFile("meta")));
            // Without recursive, a directory that still has files stays and no exception is
            // thrown.
            files.GetDirectory("x").Delete();
            Assert.True(files.GetDirectory("x").Exists);
            files.GetDirectory("x").Delete(recursive: true);
            Assert.False(files.GetFile("x/value").Exists);
            Assert.True(files.GetFile("y/meta").Exists);
            files.RootDirectory.Delete(recursive: true);
        }
        using (var files = ZipFileProvider.FromPath(archive)) Assert.False(files.GetFile("y/meta").Exists);
        File.WriteAllText(archive, "no archive");
        Assert.Throws<InvalidDataException>(() => ZipFileProvider.FromPath(archive));
    }

    [Fact]
    public void A_directory_lists_its_own_files()
    {
        using var files = ZipFileProvider.FromPath(archive);
        // "xy/other" only begins like "x" and "x/deep/value" lies one level further down, so
        // neither belongs in the listing of "x". Deleting "x" takes the deep one and spares the
        // other.
        foreach (var path in (string[])["top", "x/meta", "x/deep/value", "xy/other"]) files.GetFile(path).Create();
        var directory = files.GetDirectoryInternal("x");
        Assert.Equal(["x/meta"], directory.Files.Select(file => file.Path));
        Assert.Equal(["top"], files.GetDirectoryInternal("/").Files.Select(file => file.Path));
        Assert.Same(files.RootDirectory, directory.ContainingDirectory);

        directory.Delete(recursive: true);
        Assert.Equal((false, true), (files.GetDirectory("x/deep").Exists, files.GetFile("xy/other").Exists));
    }

    [Fact]
    public void Guarded_files_show_damage()
    {
        using var plain = ZipFileProvider.FromPath(archive);
        Assert.Throws<CryptographicException>(() => new ChecksumFileProvider(plain, "unheard of"));
        var guarded = new ChecksumFileProvider(plain, "SHA1");
        var file = guarded.GetDirectory("x").GetFile("meta");
        Write(file, "abc");
        Assert.Equal("abc", Read(file));
        using (var stored = plain.GetFile("x/meta").Open(AccessMode.ReadWrite))
        {
            // The stored file has 20 bytes of SHA-1 digest and 3 of text.
            Assert.Equal(23, stored.Length);
            // This goes through the plain provider, so the digest is not renewed and the next
            // guarded read fails.
            stored.WriteByte((byte)'b');
        }
        Assert.Equal("Hash mismatch", Assert.Throws<CryptographicException>(() => Read(file)).Message);
        // Guarded files can be read or written anew, but not changed in place or appended to.
        Assert.Throws<NotSupportedException>(() => file.Open(AccessMode.ReadWrite));
        Assert.Throws<NotSupportedException>(() => file.Open(AccessMode.WriteAppend));
    }

    private static void Write(IFile file, string text)
    {
        // Disposing the writer flushes the text and closes the file, so a Read straight afterwards
        // finds all of it.
        using var writer = new StreamWriter(file.OpenWriteTruncate());
        writer.Write(text);
    }

    private static string Read(IFile file)
    {
        using var reader = new StreamReader(file.OpenRead());
        return reader.ReadToEnd();
    }
}
