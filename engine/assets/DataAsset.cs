namespace Engine.Assets;

/// <summary>Base of assets that are just data: their authored fields are written to bundles and filled from them by name.</summary>
public abstract class DataAsset(string name = "") : Asset(name);
