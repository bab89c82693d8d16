using System.Text;

namespace Halvorn.Core.WebServices;

/// <summary>Writes and reads what the server and the client tell each other.</summary>
public interface IJsonConverter
{
    string SerializeObject(object? value);

    /// <summary>Adds the JSON text of a value to another, for those who need no string of it.</summary>
    void Write(object? value, StringBuilder text);

    T? DeserializeObject<T>(string text);

    /// <summary>Fills an object that is there already.</summary>
    /// <param name="data">What is filled.</param>
    /// <param name="value">The JSON text.</param>
    /// <param name="replaceValues">Objects within it are made anew, not filled in their turn.</param>
    void PopulateObject(object data, string value, bool replaceValues);
}
