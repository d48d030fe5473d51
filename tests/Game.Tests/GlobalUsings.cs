global using Zestova.Game.Data;
global using Zestova.Game.Shell;
