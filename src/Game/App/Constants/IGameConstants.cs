namespace Halvorn.Fennic.App.Constants;

/// <summary>The server's named numbers and texts: waiting times, limits, rates, switches.</summary>
public interface IGameConstants
{
    bool constantsReceived { get; }

    /// <summary>False also before they have come and after the run.</summary>
    bool HasNumber(string name);

    float GetNumber(string name);

    double GetNumberDouble(string name);

    string GetString(string name);

    bool GetBool(string name);

    /// <summary>Calls back once they are there, at once if they are already.</summary>
    void WaitForGameConstants(Action callback);
}
