namespace Halvorn.Engine.Layout;

/// <summary>Content files that describe no scene object: the settings of an effect, the parts of a model.</summary>
public static class ContentFile
{
    /// <param name="file">Its path in the content folder, without the ending.</param>
    /// <exception cref="ContentException">Something in it is wrong.</exception>
    public static T Read<T>(string file) where T : class
    {
        var reader = new ContentReader();
        var made = reader.ReadData(file, typeof(T));
        return reader.Errors.Count == 0 ? (T)made!.Make(new Site(new Wording())) : throw new ContentException(reader.Errors);
    }
}
