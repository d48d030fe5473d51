namespace Zestova.Game.Tests.Server.Travel;

/// <summary>What the accountant has to say. The part before the colon is the kind of fault.</summary>
public sealed class Wrong(string what) : Exception(what);
