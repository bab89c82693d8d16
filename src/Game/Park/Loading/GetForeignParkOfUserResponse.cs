namespace Halvorn.Fennic.Park.Loading;

/// <summary>Somebody else's park, which stands where the park that was left would.</summary>
public sealed class GetForeignParkOfUserResponse : GetCompleteParkOfUserResponse;
