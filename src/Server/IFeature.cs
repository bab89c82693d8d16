namespace Halvorn.Fennic.Server;

/// <summary>
/// A part of the game as the server sees it. The server finds every feature by itself, makes one of each (constructor parameters are other
/// features or what the server keeps) and learns from the attributes what it answers:
/// <code>
/// internal sealed class Wishes(Tables tables) : IFeature
/// {
///     // The command "makeWish" with its keys "wish_id" and "stars". What does not fit is refused and leaves no trace.
///     [Command]
///     public void MakeWish(Player player, string wishId, int stars)
///     {
///         var wishes = player.Get&lt;WishList&gt;();
///         if (wishes.Open.Count == 3) throw new Refusal("Three wishes are enough.");
///         wishes.Open.Add(wishId);
///         player.Pay(new Price(stars));
///     }
///
///     // The call "friends"/"getWishes", its parameters in the order sent.
///     [Call("friends")]
///     public IEnumerable&lt;string&gt; GetWishes(Player player, int count) => player.Get&lt;WishList&gt;().Open.Take(count);
///
///     // A template set, made once from content/server/tables/wishes.tsv.
///     [Templates("user")]
///     public IEnumerable&lt;Wish&gt; GetWishTemplates() => tables.Read&lt;Wish&gt;("wishes");
///
///     // The key "open_wishes" of the user record.
///     [UserRecord]
///     public IEnumerable&lt;string&gt; OpenWishes(Player player) => player.Get&lt;WishList&gt;().Open;
/// }
///
/// // What is stored about a player: loaded when asked for, written with the batch if it has changed.
/// internal sealed class WishList { public List&lt;string&gt; Open { get; set; } = []; }
/// </code>
/// There are also <see cref="RefreshAttribute"/> for news of the minute and <see cref="ActionAttribute"/> for rewards. A method marked
/// <see cref="DeveloperAttribute"/> answers only with the developer setting.
/// </summary>
internal interface IFeature;
