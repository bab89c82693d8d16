namespace Marvet.Services.Loading;

/// <summary>What the player looks at until everything is ready.</summary>
public interface ILoadingScreen
{
    string Message { set; }

    /// <summary>From 0 to 1.</summary>
    float Progress { set; }

    string? LoadingScreenTip { get; set; }

    void Show();
    void Hide();
}
