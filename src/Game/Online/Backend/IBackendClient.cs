using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>
/// The game's server as the game sees it. Every answer arrives on the game's thread, at least one frame after the
/// question; one that fails throws a <see cref="BackendException"/>. Time, country and packages are fetched by address.
/// </summary>
public interface IBackendClient
{
    /// <summary>An unknown device is taken as a new player.</summary>
    Task<BackendLogin> LogIn(string deviceId);

    /// <summary>The catalogue's items of this key, each with its packages.</summary>
    Task<IReadOnlyList<BackendItem>> GetZipPackages(string key);

    /// <summary>The address of the package with messages, offers and contests.</summary>
    Task<string> GetDefinitionsPackage();

    /// <summary>Lets the server work on these values.</summary>
    Task<JsonNode?> RunScript(string name, JsonObject parameters);

    /// <summary>A text that the server keeps for the player.</summary>
    Task<string> GetAttachment(string name);
}

/// <param name="CatalogVersion">Changes whenever the catalogue's content does.</param>
public sealed record BackendLogin(string PlayerId, string CatalogVersion);

public sealed record BackendItem(IReadOnlyList<BackendPackage> Packages);

/// <param name="Files">The names of what the package holds.</param>
public sealed record BackendPackage(string Url, IReadOnlyList<string> Files);
