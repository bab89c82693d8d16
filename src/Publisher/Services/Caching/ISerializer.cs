namespace Marvet.Caching;

/// <summary>Writes values to streams and reads them back.</summary>
public interface ISerializer<T>
{
    /// <summary>Leaves the stream open.</summary>
    void Serialize(Stream source, T value);

    /// <summary>Closes the stream, which may find damage.</summary>
    T Deserialize(Stream source);
}
