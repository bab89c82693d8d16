using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Json;

public static class JsonPieces
{
    extension(JToken piece)
    {
        /// <summary>Reads a piece of an answer, in the form that client and server speak.</summary>
        public T? Read<T>() => piece.ToObject<T>(ClientJsonConverter.Filling);
    }
}
